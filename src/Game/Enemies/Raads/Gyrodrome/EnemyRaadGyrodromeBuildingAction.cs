using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Structures;

namespace Quellmarch.Enemies;

/// <summary>Makes a Gyrodrome rise from its site. It can't do anything else until it is finished.</summary>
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

    /// <summary>The Raad can't sell buildings.</summary>
    public override void Sell() => throw new NotImplementedException($"{Object.Path} can't be sold.");

    public override bool Run() => isActive;

    protected override void OnCreate() => animator.Completed.Add(OnCompleted);

    protected override void OnDestroy() => animator.Completed.Remove(OnCompleted);

    private void OnCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == buildClip) isActive = false;
    }
}
