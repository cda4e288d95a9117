using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Digs the mine in after each movement.</summary>
public sealed class PowerReplicantMinesUnitInstallerActionBehaviour : ActionBehaviour, Poolable
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string installAnimation = "";
    [NameOf("sound")] public string installSoundName = "";

    private AudioHandlerSoundGroup installSound = null!;
    private Clip clip = null!;

    public bool IsInstalled { get; private set; }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool Run()
    {
        if (IsInstalled) return false;
        if (!isActive)
        {
            animator.PlayFromFrame(clip, 0);
            installSound.Play(Transform);
        }
        return isActive = true;
    }

    public void OnPooled() => isActive = IsInstalled = false;

    protected override void OnCreate()
    {
        clip = SpriteCache.Instance.GetAnimation(installAnimation);
        installSound = new AudioHandlerSoundGroup(installSoundName);
        animator.Completed.Add((_, played) =>
        {
            if (played != clip || !isActive) return;
            StopRunning();
            IsInstalled = true;
        });
        Get<ChangeRallyPointBehaviour>()!.EventRallyPointReached.Add((_, _) => IsInstalled = false);
        Get<ChaseTargetActionScript>()?.EventStopChasing.Add(_ => IsInstalled = false);
    }
}
