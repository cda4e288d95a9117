using System.Security.Cryptography;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quellmarch.Workshop.Building;

/// <summary>Records what the packs contain and what it was made from, in a file next to them.</summary>
public sealed class PackRecord
{
    private const string FileName = "made.json";

    private static readonly JsonSerializerOptions options = new() { WriteIndented = true };

    /// <summary>Fingerprints by maker name.</summary>
    public Dictionary<string, string> Makers { get; init; } = [];

    public Dictionary<string, Part> Parts { get; init; } = [];

    public sealed record Part(string Maker, string Fingerprint, List<Output> Files);

    /// <summary>A file as it was when it was written.</summary>
    public sealed record Output(string Path, long Length, long Time, string? Sum = null)
    {
        public long Time { get; private set; } = Time;

        /// <summary>Only its time was different, and the record has the new one now.</summary>
        [JsonIgnore] public bool IsCopied { get; private set; }

        public static Output Of(string root, string path)
        {
            var file = new FileInfo(System.IO.Path.Combine(root, path));
            return new Output(path, file.Length, file.LastWriteTimeUtc.Ticks, SumOf(file));
        }

        /// <summary>In a copied game folder the files have new times. Only then are they read, and only if they could be made again.</summary>
        public bool IsUntouched(string root, Func<bool> canMake)
        {
            var file = new FileInfo(System.IO.Path.Combine(root, Path));
            if (!file.Exists || file.Length != Length) return false;
            if (file.LastWriteTimeUtc.Ticks == Time || !canMake()) return true;
            if (Sum == null || SumOf(file) != Sum) return false;
            (Time, IsCopied) = (file.LastWriteTimeUtc.Ticks, true);
            return true;
        }

        private static string SumOf(FileInfo file)
        {
            using var stream = file.OpenRead();
            return Convert.ToHexString(SHA256.HashData(stream).AsSpan(0, 8));
        }
    }

    /// <summary>An unreadable record counts as empty, so everything is made again.</summary>
    public static PackRecord Read(string root)
    {
        try
        {
            var record = JsonSerializer.Deserialize<PackRecord>(File.ReadAllText(Path.Combine(root, FileName)), options);
            return record is { Makers: not null, Parts: not null } && record.Parts.Values.All(IsReadable) ? record : new PackRecord();
        }
        catch (Exception e) when (e is IOException or JsonException)
        {
            return new PackRecord();
        }
    }

    private static bool IsReadable(Part? part) =>
        part is { Maker: not null, Fingerprint: not null, Files: not null } && part.Files.All(static file => file is { Path: not null });

    public void Write(string root)
    {
        var path = Path.Combine(root, FileName);
        File.WriteAllText(path + ".new", JsonSerializer.Serialize(this, options));
        File.Move(path + ".new", path, overwrite: true);
    }

    /// <summary>Whether its files are unchanged.</summary>
    public static bool IsWhole(string root, Part part, Func<bool> canMake) => part.Files.All(file => file.IsUntouched(root, canMake));
}
