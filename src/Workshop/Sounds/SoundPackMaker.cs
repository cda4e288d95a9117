using System.Text.Json;
using Quellmarch.Engine.Sound;
using Quellmarch.Workshop.Building;
using Quellmarch.Workshop.Sounds.Synthesis;

namespace Quellmarch.Workshop.Sounds;

/// <summary>Makes all sounds and songs. Each is identified by its recipe, so only changed ones are made again.</summary>
public sealed class SoundPackMaker : IPackMaker
{
    public string Name => "sounds";

    public string Fingerprint => new Fingerprint().Code("Sounds").Text($"{SoundFile.Version}").ToString();

    /// <summary>The recordings that sound groups can name as their takes.</summary>
    public static IEnumerable<string> Recordings => SoundBook.All.Select(recording => recording.Name);

    public IEnumerable<PackPart> Parts() => SoundBook.All.Select(recording =>
        new PackPart("sound " + recording.Name, FingerprintOf(recording), files =>
            SoundFile.Write(files.PathOf(AssetBundlesNames.SoundsAssetsBundle, recording.Name + SoundFile.Extension),
                Samples.Rate, recording.Loops, recording.Make().Channels)));

    private static string FingerprintOf(Recording recording) =>
        new Fingerprint().Code("Sounds/Synthesis", "Sounds/" + recording.Code).Text(JsonSerializer.Serialize(recording.Recipe))
            .Text($"{recording.Loudness} {recording.Loops} {SoundFile.Version}").ToString();
}
