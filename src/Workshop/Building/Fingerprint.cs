using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Quellmarch.Workshop.Building;

/// <summary>A short text that changes whenever the source of something changes.</summary>
public sealed class Fingerprint
{
    private static readonly ConcurrentDictionary<string, byte[]> Sources = new();

    private readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    /// <summary>
    /// Adds the workshop's own source in these folders, so that a changed brush only redraws what it paints. The assembly
    /// contains its source files for this. Lines that are only comments don't count.
    /// </summary>
    public Fingerprint Code(params ReadOnlySpan<string> folders)
    {
        var assembly = typeof(Fingerprint).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            if (!IsIn(name, folders)) continue;
            Text(name).Add(Sources.GetOrAdd(name, HashOfSource));
        }
        return this;
    }

    /// <summary>Ignores the file's folder, because the game's folder may be moved or copied.</summary>
    public Fingerprint File(string path) =>
        Text(Path.GetFileName(path)).Add(System.IO.File.Exists(path) ? SHA256.HashData(System.IO.File.ReadAllBytes(path)) : []);

    public Fingerprint Text(string text)
    {
        Add(Encoding.UTF8.GetBytes(text));
        return Add([0]);
    }

    public override string ToString() => Convert.ToHexString(hash.GetCurrentHash().AsSpan(0, 12));

    private static byte[] HashOfSource(string name)
    {
        using var source = new StreamReader(typeof(Fingerprint).Assembly.GetManifestResourceStream(name)!);
        var code = new StringBuilder();
        while (source.ReadLine() is { } line)
            if (!line.AsSpan().TrimStart().StartsWith("//")) code.Append(line).Append('\n');
        return SHA256.HashData(Encoding.UTF8.GetBytes(code.ToString()));
    }

    private static bool IsIn(string name, ReadOnlySpan<string> folders)
    {
        foreach (var folder in folders)
            if (name.StartsWith($"source/{folder}/", StringComparison.Ordinal)) return true;
        return false;
    }

    private Fingerprint Add(ReadOnlySpan<byte> data)
    {
        hash.AppendData(data);
        return this;
    }
}
