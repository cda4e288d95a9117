using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>Lets a Gyrodrome rise from its holder. It does nothing else until it stands.</summary>
public sealed class EnemyRaadGyrodromeBuildingAction : StructureBuildingAction
{
    public SpriteAnimator animator = null!;
    [NameOf("clip"), EndAwaited] public string buildClip = "";

    public override void Build()
    {
        if (Exists(actions)) actions.StopRunningAction(this);
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(buildClip), 0);
        isActive = true;
    }

    /// <summary>The Raad sell nothing.</summary>
    public override void Sell() => throw new NotImplementedException($"{Object.Path} can't be sold.");

    public override bool Run() => isActive;

    protected override void OnCreate() => animator.Completed.Add(OnCompleted);

    protected override void OnDestroy() => animator.Completed.Remove(OnCompleted);

    private void OnCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == buildClip) isActive = false;
    }
}
