using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using Microsoft.Win32;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Services;

namespace Quellmarch.Program;

/// <summary>
/// Tells the system that links such as quellmarch://restore?token=abc open this program at its current location. This is only for
/// the current user, so nothing has to be installed. macOS only learns it from an application bundle.
/// </summary>
internal static class OwnLinks
{
    private const string Scheme = "quellmarch";

    /// <summary>Does nothing in an edition without a server that restores something for a link.</summary>
    public static void Register()
    {
        if (BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor.restoreServer == "") return;
        try
        {
            if (OperatingSystem.IsWindows()) WriteRegistry();
            else if (OperatingSystem.IsLinux()) WriteDesktopEntry();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or Win32Exception)
        {
            Log.Warning($"Links to the game won't open it: {e.Message}");
        }
    }

    [SupportedOSPlatform("windows")]
    private static void WriteRegistry()
    {
        using var scheme = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{Scheme}");
        scheme.SetValue("URL Protocol", "");
        using var command = scheme.CreateSubKey(@"shell\open\command");
        command.SetValue("", string.Join(' ', PlayersData.ThisProgram.Append("%1").Select(static part => $"\"{part}\"")));
    }

    private static void WriteDesktopEntry()
    {
        const string entry = $"{Scheme}-links.desktop";
        var folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "applications");
        var text = $"""
            [Desktop Entry]
            Type=Application
            Name=Quellmarch
            Exec={string.Join(' ', PlayersData.ThisProgram.Select(Quote))} %u
            MimeType=x-scheme-handler/{Scheme};
            NoDisplay=true

            """;
        var file = Path.Combine(folder, entry);
        if (File.Exists(file) && File.ReadAllText(file) == text) return;
        Directory.CreateDirectory(folder);
        File.WriteAllText(file, text);
        using var chosen = Process.Start("xdg-mime", ["default", entry, $"x-scheme-handler/{Scheme}"]);
    }

    // Escaped twice: the file has its own escapes, and so does the command in it.
    private static string Quote(string part) =>
        $"\"{part.Replace(@"\", @"\\\\").Replace("\"", "\\\\\"").Replace("`", @"\\`").Replace("$", @"\\$").Replace("%", "%%")}\"";
}
