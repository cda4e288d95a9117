using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>The place where a shot from the great cannon lands. It kills all enemies nearby, and can be hit any number of times.</summary>
public sealed class Stage4ArmySpecialCannonExplosionScript : Component
{
    private const float FlashSize = 2, KillDelay = 0.033f; // so that the blast is seen first

    private static readonly List<string> targetTeams = [Players.PLAYER_1];

    public float range = 60;
    [NameOf("sound")] public string soundName = "";
    [NameOf("clip")] public string animationClipName = "army_cannon_tower_explosion";
    public ShakeCameraParameters shakeCameraParameters;

    private readonly List<TargetableBehaviour> targets = [];
    private SpriteAnimator animator = null!;
    private IAudiable sound = null!;

    public void Explode()
    {
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(animationClipName), 0);
        Work.Call(this, KillDelay, ForceKillEnemiesInRange);
        sound.Play(Transform);
        CannonFlash.Show(Transform.Position, FlashSize, shakeCameraParameters);
    }

    protected override void OnCreate()
    {
        animator = GetInChildren<SpriteAnimator>(includeInactive: true)!;
        sound = new AudioHandlerSoundGroup(soundName);
    }

    private void ForceKillEnemiesInRange()
    {
        targets.Clear();
        Utils.CollectTargetsInArea(targetTeams, new TargetsFilter
        {
            areaCenter = Transform.Position.ToVector2(),
            range = range,
            targets = targets,
            movementSpaceType = MovementSpaceType.All,
            targetType = TargetType.All,
        });
        foreach (var target in targets)
            if (target.health != null) target.health.ForceKill();
    }
}
