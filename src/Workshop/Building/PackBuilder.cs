using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;

namespace Quellmarch.Workshop.Building;

/// <summary>Brings the packs up to date: makes what is missing, damaged or older than its source, on all cores.</summary>
public sealed class PackBuilder(string folder, IReadOnlyList<IPackMaker> makers)
{
    // Each part uses several cores where it can. More parts at a time wouldn't be faster, and would take up to 8 GB of memory instead of 3.5.
    private const int PartsAtOnce = 4;

    private readonly ConcurrentBag<(IPackMaker Maker, Exception Error)> failures = [];
    private PackRecord record = new();
    private bool? canWrite; // in the folder

    /// <summary>Called once, and only when something has to be made: it may take a while.</summary>
    public Action Starting { get; init; } = () => { };

    /// <summary>Called once, when another running copy has to finish first.</summary>
    public Action Waiting { get; init; } = () => { };

    /// <summary>Returns the names of the parts that were made. If some could not be made, it fails at the end with the reason for each.</summary>
    public IReadOnlyList<string> Build()
    {
        // Finished packs are only read, because they may be in a read-only folder.
        record = PackRecord.Read(folder);
        if (makers.All(IsUpToDate))
        {
            KeepNewTimes();
            return [];
        }

        Directory.CreateDirectory(folder);
        using var alone = WaitForOthers();
        canWrite = true;
        record = PackRecord.Read(folder);

        var stale = new List<(IPackMaker Maker, PackPart Part)>();
        var changed = makers.Where(maker => !IsUpToDate(maker)).ToList();
        foreach (var maker in changed)
        {
            var parts = PartsOf(maker);
            record.Makers.Remove(maker.Name);
            if (parts == null) continue;
            Forget(maker, parts);
            stale.AddRange(parts.Where(part => !IsUpToDate(part)).Select(part => (maker, part)));
        }
        if (changed.Count == 0) return [];

        if (stale.Count > 0) Starting();
        // One at a time: if they were handed out in groups, several long ones could wait for the same core.
        Parallel.ForEach(Partitioner.Create(stale, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = PartsAtOnce },
            work => Make(work.Maker, work.Part));
        foreach (var maker in changed)
            if (!failures.Any(f => f.Maker == maker)) record.Makers[maker.Name] = maker.Fingerprint;
        record.Write(folder);
        return failures.IsEmpty ? stale.ConvertAll(work => work.Part.Name)
            : throw new AggregateException("Some pictures or sounds can't be made.", failures.Select(f => f.Error));
    }

    /// <summary>Otherwise each start of a copied game would read all files again.</summary>
    private void KeepNewTimes()
    {
        if (!record.Parts.Values.Any(static part => part.Files.Exists(static file => file.IsCopied))) return;
        try
        {
            record.Write(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // nobody can write there, or another copy of the game is just doing the same
        }
    }

    /// <summary>If not, new times can't be kept either, and each start would read all files again.</summary>
    private bool CanWrite()
    {
        if (canWrite != null) return canWrite.Value;
        try
        {
            using var alone = Lock();
            canWrite = true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            canWrite = e is IOException reason && IsHeldByAnother(reason);
        }
        return canWrite.Value;
    }

    private bool IsUpToDate(IPackMaker maker) =>
        record.Makers.GetValueOrDefault(maker.Name) == maker.Fingerprint
        && record.Parts.Values.Where(part => part.Maker == maker.Name).All(part => PackRecord.IsWhole(folder, part, CanWrite));

    private bool IsUpToDate(PackPart part) =>
        record.Parts.TryGetValue(part.Name, out var made) && made.Fingerprint == part.Fingerprint && PackRecord.IsWhole(folder, made, CanWrite);

    /// <summary>Null if the maker can't even list its parts.</summary>
    private List<PackPart>? PartsOf(IPackMaker maker)
    {
        try
        {
            return maker.Parts().ToList();
        }
        catch (Exception e)
        {
            Fail(maker, maker.Name, e);
            return null;
        }
    }

    private void Make(IPackMaker maker, PackPart part)
    {
        try
        {
            var files = new PackFiles(folder);
            part.Make(files);
            Remember(part.Name, new PackRecord.Part(maker.Name, part.Fingerprint, files.Written.Select(file => PackRecord.Output.Of(folder, file)).ToList()));
        }
        catch (Exception e)
        {
            Fail(maker, part.Name, e);
        }
    }

    private void Fail(IPackMaker maker, string what, Exception e) => failures.Add((maker, new InvalidOperationException($"{what}: {e.Message}", e)));

    private void Remember(string name, PackRecord.Part made)
    {
        lock (record)
        {
            var before = record.Parts.GetValueOrDefault(name);
            record.Parts[name] = made;
            record.Write(folder); // so that closing the game now doesn't lose the finished parts
            if (before != null) Delete(before.Files.Select(file => file.Path).Except(made.Files.Select(file => file.Path)));
        }
    }

    private void Delete(IEnumerable<string> files)
    {
        foreach (var file in files) File.Delete(Path.Combine(folder, file));
    }

    /// <summary>Deletes the files of parts that the maker no longer makes.</summary>
    private void Forget(IPackMaker maker, List<PackPart> parts)
    {
        var kept = parts.Select(part => part.Name).ToHashSet();
        foreach (var (name, part) in record.Parts.Where(p => p.Value.Maker == maker.Name && !kept.Contains(p.Key)).ToList())
        {
            record.Parts.Remove(name);
            Delete(part.Files.Select(file => file.Path));
        }
    }

    /// <summary>The game and its tests may start at the same time. The second one then finds everything already made.</summary>
    private FileStream WaitForOthers()
    {
        for (var tries = 0; ; tries++)
        {
            try
            {
                return Lock();
            }
            catch (IOException e) when (IsHeldByAnother(e))
            {
                if (tries == 0) Waiting();
                Thread.Sleep(100);
            }
        }
    }

    private FileStream Lock() => new(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

    // "Would block" on Linux and on a Mac, a sharing violation on Windows. Other errors, such
    // as a read-only disk, won't go away by waiting.
    private static bool IsHeldByAnother(IOException e) => e.HResult is 11 or 35 or unchecked((int)0x80070020);
}
