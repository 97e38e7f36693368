using System.Globalization;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Begins a mail to the people who help. Who has no program for mails learns where to write to.</summary>
public static class TechSupport
{
    public static async Task SendEmailAsync()
    {
        string id = ClientProfile.S?.LocalizedUserId is { Length: > 0 } known ? known : "-";
        string player = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.TechSupportMailProfileUID), id);
        string body = $"{player}\n{Localizer.Get(LocKeys.TechSupportMailBody)}\n\n";
        string address = Product.Settings.SupportMail;
        if (!await Engine.Current.Host.OpenUrlAsync($"mailto:{address}?subject={EscapeURL(Product.Settings.Name)}&body={EscapeURL(body)}"))
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, Localizer.Get(LocKeys.TechSupportNoMail, LocTag.Address.To(address)), LocKeys.ui_btClose);
    }

    public static string EscapeURL(string s) => Uri.EscapeDataString(s);
}
