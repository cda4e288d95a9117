using System.ComponentModel;
using System.Diagnostics;
using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>Hands links to the program that the system has for them: pages to the browser, letters to the mail program.</summary>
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
            Log.Warning($"The system has no program for \"{link.Scheme}\" links"); // the error's own text would tell the whole link
        }
    }
}
