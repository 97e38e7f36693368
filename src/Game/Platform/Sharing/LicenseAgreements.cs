using System.Globalization;
using System.Text;
using LibCore.Files;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Shows the terms of use and the privacy policy in a language the player reads.</summary>
public static class LicenseAgreements
{
    private const string ShownFile = "agreement.html";

    private static bool IsRussian => Localizer.Lang == LocLanguage.RU;

    public static void OpenEULA() => OpenAgreement(IsRussian ? "END-USER-LICENSE-AGREEMENT-RUS" : "END-USER-LICENSE-AGREEMENT_ENG");

    public static void OpenPrivacyPolicy() => OpenAgreement(IsRussian ? "PRIVACY-POLICY-RUS" : "PRIVACY-POLICY-ENG");

    public static void OpenAgreement(string textAssetName)
    {
        string path = $"LicenseAgreements/{textAssetName}";
        if (Engine.Current.Resources.Load<string>(path) is not { } text)
        {
            DebugEx.DefaultLog.LogError($"Failed to load text asset {path}");
            return;
        }

        string file = Path.Combine(Engine.Current.DataFolder, ShownFile);
        try
        {
            SafeFile.Write(file, Encoding.UTF8.GetBytes(text));
            if (!NativePlugin.OpenLocalFile(file))
                Tell("Terms/NoProgram", file);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Tell("Terms/CannotWrite", ex.Message);
        }
    }

    private static void Tell(string key, string detail) => DialogOverlay.S
        .ShowModalDialogAsync(LocKeys.attentionTitle, string.Format(CultureInfo.InvariantCulture, Localizer.Get(new LocKey(key)), detail), LocKeys.ui_btOk)
        .RunInParrallel(configureAwait: true);
}
