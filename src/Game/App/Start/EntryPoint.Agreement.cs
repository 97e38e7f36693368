using System.Globalization;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <content>The terms of use and the privacy policy, which every player accepts once.</content>
public sealed partial class EntryPoint
{
    /// <summary>The preference that holds 1 when the player has accepted.</summary>
    public const string AcceptedKey = "AcceptedLicenseAgreement";

    private const string TermsLink = "EU";
    private const string PrivacyLink = "PP";

    private readonly SceneObject pCompliance;
    private readonly Text lbCompliance;
    private readonly Text lbComplianceProblem;
    private readonly Toggle complianceToggle;
    private readonly Toggle btComplianceLanguageEn;
    private readonly Toggle btComplianceLanguageRu;
    private readonly Toggle btComplianceLanguageDe;
    private readonly Toggle btComplianceLanguageFr;
    private readonly Button btComplianceContinueGame;

    private static bool IsAgreementAccepted => Engine.Preferences.GetInt(AcceptedKey) != 0;

    public void OnComplianceLinkClick()
    {
        string? link = lbCompliance.LinkAt(Engine.Input.MousePosition);
        string? problem = link switch
        {
            TermsLink => LicenseAgreements.OpenEULA(),
            PrivacyLink => LicenseAgreements.OpenPrivacyPolicy(),
            _ => null,
        };
        lbComplianceProblem.Owner.SetActive(problem != null);
        lbComplianceProblem.Value = FormatUtils.Plain(problem ?? "");
    }

    public void OnComplianceToggleClick() => btComplianceContinueGame.Interactable = complianceToggle.IsOn;

    public void OnComplianceContinueGameClick()
    {
        if (complianceToggle.IsOn)
            Engine.Preferences.Set(AcceptedKey, 1);
    }

    public void OnComplianceEnglishLanguageButtonClick() => SetLanguage(LocLanguage.EN);

    public void OnComplianceRussianLanguageButtonClick() => SetLanguage(LocLanguage.RU);

    public void OnComplianceGermanLanguageButtonClick() => SetLanguage(LocLanguage.DE);

    public void OnComplianceFrenchLanguageButtonClick() => SetLanguage(LocLanguage.FR);

    private static void SetLanguage(LocLanguage language)
    {
        if (GameManager.S is { } manager)
            manager.Language = language;
        else
            Log.LogError("Game manager is not initialized!");
    }

    private async Task AskForAgreementAsync()
    {
        if (IsAgreementAccepted)
            return;
        bool hadHint = lbHintText.Owner.ActiveSelf;
        SceneObject[] others = [lbPlayerId.Owner, lbVersion.Owner, pBar];
        others.ForEach(x => x.SetActive(false));
        lbHintText.Owner.SetActive(false);
        lbLoadingPersent.Owner.SetActive(false);
        pCompliance.SetActive(true);
        FillAgreement();
        btComplianceContinueGame.Interactable = false;
        AnalyticsController.TrackEvent(MetricaKeys.licenseAgreementShown);
        while (!IsAgreementAccepted)
            await Frame.Next();
        lbHintText.Owner.SetActive(hadHint);
        others.ForEach(x => x.SetActive(true));
        pCompliance.SetActive(false);
        AnalyticsController.TrackEvent(MetricaKeys.licenseAgreementAccepted);
    }

    private void OnLanguageChanged()
    {
        if (pCompliance.ActiveSelf)
            FillAgreement();
    }

    private void FillAgreement()
    {
        lbCompliance.Value = Format(
            LocKeys.LicenseAgreementCompliance,
            Format(LocKeys.LicenseAgreementEULA, $"\"{TermsLink}\""),
            Format(LocKeys.LicenseAgreementPrivacyPolicy, $"\"{PrivacyLink}\""));
        foreach (var (toggle, language) in new[]
        {
            (btComplianceLanguageEn, LocLanguage.EN), (btComplianceLanguageRu, LocLanguage.RU),
            (btComplianceLanguageDe, LocLanguage.DE), (btComplianceLanguageFr, LocLanguage.FR),
        })
        {
            toggle.IsOn = Localizer.Lang == language;
            toggle.Interactable = !toggle.IsOn;
        }

        static string Format(LocKey key, params object[] args) => string.Format(CultureInfo.InvariantCulture, Localizer.Get(key), args);
    }
}
