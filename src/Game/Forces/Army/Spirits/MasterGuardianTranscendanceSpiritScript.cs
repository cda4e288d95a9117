using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>A spirit is invulnerable until its time is over.</summary>
public sealed class MasterGuardianTranscendanceSpiritScript : Component, IConfigurationReceiver
{
    public TargetableBehaviour targetable = null!;
    public UnitTimeToLiveBehaviour? unitTimeToLive;
    [NameOf("sound")] public string soundName = "MasterGhostSpawnSound";

    private IAudiable sound = null!;

    public void Init()
    {
        targetable.CanReceiveModifier = false;
        targetable.health!.SetInvulnerable(true);
        sound.Play(Transform);
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (unitTimeToLive != null) unitTimeToLive.Init(configuration.GetFloat("timeToLive", unitTimeToLive.idleTimeToDestroy.total));
    }

    protected override void OnCreate()
    {
        if (unitTimeToLive == null) unitTimeToLive = Get<UnitTimeToLiveBehaviour>();
        sound = new AudioHandlerSoundGroup(soundName);
    }
}
