using System.Globalization;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Begins a mail to the people who help.</summary>
public static class TechSupport
{
    public static void SendEmail()
    {
        string id = ClientProfile.S?.LocalizedUserId is { Length: > 0 } known ? known : "-";
        string player = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.TechSupportMailProfileUID), id);
        string body = $"{player}\n{Localizer.Get(LocKeys.TechSupportMailBody)}\n\n";
        Engine.Current.Host.OpenUrl($"mailto:{Product.Settings.SupportMail}?subject={EscapeURL(Product.Settings.Name)}&body={EscapeURL(body)}");
    }

    public static string EscapeURL(string s) => Uri.EscapeDataString(s);
}
