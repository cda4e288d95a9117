using System.Globalization;
using System.Runtime.InteropServices;
using Quellmarch.Engine.Drawing;
using Quellmarch.Services;

namespace Quellmarch.Toolbox;

/// <summary>Starts a message to us in the player's mail program. It already contains information about the player's system.</summary>
public sealed class ContactUsBehaviour : Component
{
    private const string UrlFormat = "mailto:{0}?subject={1}&body={2}", GameName = "Quellmarch", ContactMedium = "Game";

    [Authored] private MailTo _mailTo = new();

    /// <summary>In the order of <see cref="ContactEmailTag"/>.</summary>
    [Authored] private List<string> _tags = [];

    private static string PlatformName =>
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "Mac" : OperatingSystem.IsLinux() ? "Linux" : "undefined";

    public void SendContactUsEmail(ContactEmailTag tag) => SystemLinks.Open(GetLink(tag, DateTime.Now));

    public Uri GetLink(ContactEmailTag tag, DateTime now)
    {
        var model = RuntimeInformation.OSArchitecture;
        var subject = Format(_mailTo.subject, GameName, PlatformName, _tags[(int)tag], ContactMedium, model, GetTimestamp(now));
        var body = Format(_mailTo.message, typeof(ContactUsBehaviour).Assembly.GetName().Version?.ToString(3), Environment.MachineName, model,
            RuntimeInformation.OSDescription, PlatformName, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20, Screen.MaxTextureSize,
            Localization.GetConfiguredLocale().GetLanguageCode());
        return new Uri(Format(UrlFormat, _mailTo.to, Uri.EscapeDataString(subject), Uri.EscapeDataString(body)));
    }

    private static string GetTimestamp(DateTime now) => now.ToString("yyyyMMddHHmm", CultureInfo.InvariantCulture);

    private static string Format(string format, params object?[] values) => string.Format(CultureInfo.InvariantCulture, format, values);

    internal sealed class MailTo
    {
        public string to = "", subject = "", message = "";
    }
}
