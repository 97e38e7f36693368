using System.Globalization;
using System.Text;
using LibCore.Files;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>
/// Shows the terms of use and the privacy policy in a language the player reads. Each way answers with what to tell him when that fails.
/// </summary>
public static class LicenseAgreements
{
    private const string ShownFile = "agreement.html";

    private static bool IsRussian => Localizer.Lang == LocLanguage.RU;

    public static string? OpenEULA() => OpenAgreement(IsRussian ? "END-USER-LICENSE-AGREEMENT-RUS" : "END-USER-LICENSE-AGREEMENT_ENG");

    public static string? OpenPrivacyPolicy() => OpenAgreement(IsRussian ? "PRIVACY-POLICY-RUS" : "PRIVACY-POLICY-ENG");

    public static string? OpenAgreement(string textAssetName)
    {
        string path = $"LicenseAgreements/{textAssetName}";
        if (Engine.Current.Resources.Load<string>(path) is not { } text)
        {
            DebugEx.DefaultLog.LogError($"Failed to load text asset {path}");
            return Tell("Terms/CannotShow", textAssetName);
        }

        string file = Path.Combine(Engine.Current.DataFolder, ShownFile);
        try
        {
            SafeFile.Write(file, Encoding.UTF8.GetBytes(text));
            return NativePlugin.OpenLocalFile(file) ? null : Tell("Terms/NoProgram", file);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            DebugEx.DefaultLog.LogError(ex);
            return Tell("Terms/CannotShow", file);
        }
    }

    private static string Tell(string key, string detail) => string.Format(CultureInfo.InvariantCulture, Localizer.Get(new LocKey(key)), detail);
}
