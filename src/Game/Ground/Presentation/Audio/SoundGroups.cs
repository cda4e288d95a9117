using Quellmarch.Engine.Sound;

namespace Quellmarch.Presentation;

/// <summary>Sounds that can be played by name while this object is in the scene.</summary>
public sealed class SoundGroups : Component, IPausableAudio
{
    public List<SoundGroupEntry> groups = [];

    private readonly List<SoundGroup> added = [];

    public void IgnorePause()
    {
        foreach (var group in added) group.IgnoresPause = true;
    }

    protected override void OnCreate()
    {
        foreach (var entry in groups)
        {
            var group = entry.Make();
            added.Add(group);
            SoundMixer.Add(group);
        }
    }

    protected override void OnDestroy()
    {
        foreach (var group in added) SoundMixer.Remove(group);
    }

    /// <summary>A recording by its name; null if the packs don't have it.</summary>
    internal static SoundClip? Load(string recording) => AssetBundleManager.LoadAssetSync<SoundClip>(AssetBundlesNames.SoundsAssetsBundle, recording);
}
