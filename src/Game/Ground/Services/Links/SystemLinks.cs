using System.ComponentModel;
using System.Diagnostics;

namespace Quellmarch.Services;

/// <summary>Opens links with the system's default program: web pages in the browser, messages in the mail program.</summary>
public static class SystemLinks
{
    public static void Open(Uri link)
    {
        try
        {
            using var opened = Process.Start(new ProcessStartInfo(link.AbsoluteUri) { UseShellExecute = true });
        }
        catch (Exception e) when (e is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            Log.Warning($"The system has no program for \"{link.Scheme}\" links"); // the text of the exception would contain the whole link
        }
    }
}
