using System.Security.Cryptography;
using System.Text;

namespace Quellmarch.Workshop.Building;

/// <summary>A short text that changes whenever the source of something changes.</summary>
public sealed class Fingerprint
{
    private readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);

    /// <summary>
    /// Adds the workshop's own source in these folders, so that a changed brush only redraws what it paints. The assembly
    /// contains its source files for this.
    /// </summary>
    public Fingerprint Code(params ReadOnlySpan<string> folders)
    {
        var assembly = typeof(Fingerprint).Assembly;
        foreach (var name in assembly.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            if (!IsIn(name, folders)) continue;
            using var source = assembly.GetManifestResourceStream(name)!;
            Text(name).Add(SHA256.HashData(source));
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
