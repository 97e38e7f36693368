using System.Text;
using LibCore.Files;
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
        SafeFile.Write(file, Encoding.UTF8.GetBytes(text));
        NativePlugin.OpenLocalFile(file);
    }
}
