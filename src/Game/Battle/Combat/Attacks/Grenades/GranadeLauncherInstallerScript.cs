using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Sets up a launcher, which takes some time.</summary>
public sealed partial class GranadeLauncherInstallerScript : Component, IConfigurationReceiver
{
    [Setting("installationTime?")] public readonly Accumulator installationTime = new() { total = 4 };
    [NameOf("clip")] public string installationClipName = "";

    /// <summary>If content sets none, the one on the same object or a child is used.</summary>
    public SpriteAnimator? animator;

    private Clip installationClip = null!;

    public bool IsReady => installationTime.IsFull();

    public void UpdateInstallation(float elapsed)
    {
        if (!IsReady) animator!.Play(installationClip);
        installationTime.Increase(elapsed);
    }

    public void Reset() => installationTime.Deplete();

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        Reset();
    }

    protected override void OnCreate()
    {
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
        installationClip = SpriteCache.Instance.GetAnimation(installationClipName);
    }
}
