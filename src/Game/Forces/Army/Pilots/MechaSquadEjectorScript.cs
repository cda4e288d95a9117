using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;

namespace Quellmarch.Army;

/// <summary>With this upgrade, a destroyed mecha ejects its pilot. He floats to the ground and calls a new mecha later.</summary>
[Setting("upgrade_eject_pilot?.timeToLive?", Into = "timeToLive")]
public sealed partial class MechaSquadEjectorScript : SquadEjectorScript
{
    private const float ParachuteHeight = 50;

    /// <summary>The pilot under his parachute. At the end of its clip, the real pilot replaces it.</summary>
    public Template pilotLandingObjectTemplate = null!;

    [NameOf("sound")] public string soundParachuteName = "";

    /// <summary>The type of mecha that he can call.</summary>
    public SquadType mechaSquadType;

    private readonly Action<HealthBehaviour> onDeath;
    private readonly Action<SquadMemberBehaviour, SquadBehaviour, HealthBehaviour> onRemoved;
    private readonly Action<ProjectileActivateObjectOnHit> onLanding;
    private IAudiable soundParachute = null!;
    private HealthBehaviour? health;
    private SquadMemberBehaviour? squadMember;
    [Setting("upgrade_eject_pilot?.enabled", false)] private bool ejectEnabled;

    public MechaSquadEjectorScript()
    {
        onDeath = health =>
        {
            if (EjectCondition(health)) Eject();
        };
        // The mecha's command points aren't returned, because the pilot uses them now.
        onRemoved = (_, squad, health) => squad.disableCommandPoints = EjectCondition(health);
        onLanding = carrier =>
        {
            carrier.ObjectActivatedAction = null;
            soundParachute.Play(carrier.Transform);
        };
    }

    public void Eject() => EjectSquad(null);

    /// <summary>The pilot can't escape if a script removes the mecha or if it is killed instantly.</summary>
    public bool EjectCondition(HealthBehaviour health) => ejectEnabled && !health.IsForcedKill && !health.GetLastDamageData().instakill;

    public override void OnPooled()
    {
        base.OnPooled();
        ejectEnabled = false;
    }

    protected internal override void EjectUnit(SceneObject unit, Vector3 from, Vector2 to)
    {
        if (checkValidPosition) unit.Transform.Place((to = AdjustToGround(to)).ToVector3());
        Launch(unit, from, new Vector3(to.X, to.Y + ParachuteHeight, destinationOffset.Z), to);
    }

    protected override void AfterHitLogic(SceneObject unit, ProjectileActivateObjectOnHit carrier, Vector2 landing)
    {
        if (LandBehind(pilotLandingObjectTemplate, unit, carrier, landing)) carrier.ObjectActivatedAction = onLanding;
        else base.AfterHitLogic(unit, carrier, landing);
    }

    /// <summary>The pilot's squad costs nothing, and stays until the mecha has been called.</summary>
    protected override void ConfigureSquadInstance(SquadBehaviour squad)
    {
        squad.disableCommandPoints = true;
        var player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
        var kind = player == null || player.squadsData == null ? null : player.squadsData.GetSquadTemplate(mechaSquadType);
        var mecha = kind == null ? null : player!.GetSquadTemplate(kind.squadType);
        foreach (var slot in squad.GetSquadSlots())
        {
            var call = slot.unit == null ? null : slot.unit.Get<MechaPilotCallMechaActionBehaviour>();
            if (call == null) continue;
            call.mechaSquadToCall = mecha;
            call.Init(timeToLive);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        soundParachute = new AudioHandlerSoundGroup(soundParachuteName);
        squadMember = Get<SquadMemberBehaviour>();
        health = Get<HealthBehaviour>();
        if (squadMember != null) squadMember.EventSquadMemberRemoved.Add(onRemoved);
        if (health != null) health.EventDeath.Add(onDeath);
    }

    protected override void OnDestroy()
    {
        if (squadMember != null) squadMember.EventSquadMemberRemoved.Remove(onRemoved);
        if (health != null) health.EventDeath.Remove(onDeath);
    }
}
