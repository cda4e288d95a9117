using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Tears a rock out of the ground and throws it. It can also hit units that fly or hide behind walls.</summary>
[Setting("throw_rock.cooldown", Into = "cooldown")]
[Setting("throw_rock.range?", Into = "range")]
[Setting("throw_rock.damage?", Into = "projectileDamage")]
[Setting("throw_rock.damage?", Into = "Search")]
public sealed partial class FengarKingThrowRockBehaviour : LobAbilityBehaviour, IConfigurationReceiver
{
    [NameOf("sound")] public string soundName = "";

    private IAudiable sound = null!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        if (isActive) FaceTarget();
    }

    public override void OnStartRunning()
    {
        base.OnStartRunning();
        sound.Play(Transform);
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        Search.ignoreBarriers = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
    }
}
