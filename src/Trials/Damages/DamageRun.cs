using System.IO;

namespace Quellmarch.Developer;

/// <summary>Measures who hurts whom, and writes the page.</summary>
public static class DamageRun
{
    /// <summary>True if nothing is wrong.</summary>
    public static bool Run(string file, TextWriter report)
    {
        var table = new DamageTable();
        DamagePage.Write(table, file);
        var faults = table.FindFaults();
        faults.ForEach(report.WriteLine);
        return faults.Count == 0;
    }
}
