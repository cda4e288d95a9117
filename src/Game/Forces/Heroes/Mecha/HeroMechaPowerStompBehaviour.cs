using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>He stomps: the ground cracks around his foot, and enemies nearby are hurt and stunned.</summary>
[ClipEvents(nameof(specialClipName))]
public sealed class HeroMechaPowerStompBehaviour : AnimatedHeroPowerBehaviour
{
    private const float StampDelay = 0.4f; // until the foot hits the ground

    [NameOf("sound")] public string stompSoundName = "";
    public HeroMechaStompBlastScript blastScript = null!;

    /// <summary>Where his foot lands when he looks to the right.</summary>
    public Vector2 blastOffset;

    // The cracks on a ring, used alternately.
    public Template blastDecalA = null!;
    public Template blastDecalB = null!;
    public int blastDecalSeparation = 60;
    public int blastDecalCount = 6;

    public ShakeCameraParameters shakeCameraParameters;

    private readonly List<Vector2> pointList = [];
    private readonly Accumulator stamp = new() { total = StampDelay };
    private IAudiable stompSound = null!;
    private Sprite? body;
    private NavMovementBehaviour? navMovement;
    private HeroMechaPowerBlenderBehaviour? blender;
    private ActionsBehaviour? actions;
    private SquadMemberBehaviour? squadMember;
    private bool isStamping;
    private bool isWalking; // in the last step, because the press has already interrupted his walk

    private bool IsSpinning => blender != null && blender.IsBlending;

    private int Side => body != null && body.FlipX ? -1 : 1;

    public override string Obstacle => IsSpinning ? OneAtATime : "";

    public override bool CanInvoke() => base.CanInvoke() && !IsSpinning;

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        var damage = blastScript.damage;
        (damage.minDamage, damage.maxDamage) = (specialConfiguration.GetFloat("minDamage"), specialConfiguration.GetFloat("maxDamage"));
        damage.areaDamageRange = specialConfiguration.GetFloat("rangeMaximum");
        blastScript.modifierDuration = specialConfiguration.GetFloat("duration");
        blastScript.targetType = specialConfiguration.GetEnum<TargetType>("targetType");
        if (specialConfiguration.GetConfiguration("power1SpecialShockwaveBlast").GetBool("enabled", false)) blastScript.targetType = TargetType.All;
        var broaden = specialConfiguration.GetConfiguration("power1SpecialBroadenImpact");
        if (broaden.GetBool("enabled", false)) damage.areaDamageRange *= broaden.GetFloat("stunRangeMultiplier");
    }

    public void DoStomp()
    {
        blastScript.StartBlast((Transform.Position.ToVector2() + blastOffset * Side).ToVector3());
        shakeCameraParameters.Shake(Transform.Position);
        for (var i = 0; i < pointList.Count; i++) Crack(i % 2 == 0 ? blastDecalA : blastDecalB, (blastOffset + pointList[i]) * Side);
    }

    public override void EndPower()
    {
        base.EndPower();
        isStamping = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        stompSound = new AudioHandlerSoundGroup(stompSoundName);
        body = animator == null ? null : animator.Get<Sprite>();
        navMovement = Get<NavMovementBehaviour>();
        blender = Get<HeroMechaPowerBlenderBehaviour>();
        actions = Get<ActionsBehaviour>();
        squadMember = Get<SquadMemberBehaviour>();
        Utils.GetPointsInCircle(blastDecalSeparation, blastDecalCount, pointList);
    }

    /// <summary>A dead mecha doesn't stomp.</summary>
    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        isWalking = actions != null && actions.RunningAction is ChangeRallyPointBehaviourBase;
        if (!isStamping) return;
        stamp.Increase(Time.Delta);
        if (!stamp.IsFull()) return;
        isStamping = false;
        if (CanAct) DoStomp();
    }

    protected override void StartPower()
    {
        if (isStamping) return;
        if (navMovement != null) navMovement.Stop();
        if (isWalking && squadMember != null && squadMember.squad != null) squadMember.squad.rallyPoint = Transform.Position.ToVector2(); // he stays here
        stompSound.Play(Transform);
        isStamping = true;
        stamp.Deplete();
    }

    private void Crack(Template template, Vector2 offset)
    {
        var crack = PoolManager.Spawn(template);
        if (crack != null) crack.Transform.Place((Transform.Position.ToVector2() + offset).ToVector3());
    }
}
