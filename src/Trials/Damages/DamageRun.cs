using System.IO;

namespace Quellmarch.Developer;

/// <summary>Measures whose job it is and who hurts whom, and writes the page.</summary>
public static class DamageRun
{
    /// <summary>True if nothing is wrong.</summary>
    public static bool Run(string file, TextWriter report)
    {
        var (jobs, table) = (new JobTable(), new DamageTable());
        DamagePage.Write(jobs, table, file);
        var faults = jobs.FindFaults().Concat(table.FindFaults()).ToList();
        faults.ForEach(report.WriteLine);
        return faults.Count == 0;
    }
}
