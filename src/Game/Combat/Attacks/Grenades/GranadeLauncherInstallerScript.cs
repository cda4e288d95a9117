using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Sets a launcher up, which takes its time.</summary>
public class GranadeLauncherInstallerScript : Component, IConfigurationReceiver
{
    public readonly Accumulator installationTime = new() { total = 4 };
    [NameOf("clip")] public string installationClipName = "";

    /// <summary>Its own object's or a child's, if content names none.</summary>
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
        installationTime.total = configuration.GetFloat("installationTime", installationTime.total);
        Reset();
    }

    protected override void OnCreate()
    {
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
        installationClip = SpriteCache.Instance.GetAnimation(installationClipName);
    }
}
