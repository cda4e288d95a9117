using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

// What falls from the sky, and who of those that lie about as boulders wakes only for her.
public partial class TriggerLogicStage6
{
    [NameOf("object")] private const string FirstStonePlace = "MetBig1";
    [NameOf("event")] private const string NorthEastWakes = "She goes first past the rock", BendWakes = "She goes first around the bend";

    private const string FirstStone = "MeteorBig1";
    private const float NeckLength = 120, NeckHeight = 200; // from the rock to who is through it

    public MeteoriteControllerScript meteoriteController = null!;

    /// <summary>By the event at which they fall.</summary>
    public List<StageStones> stones = [];

    /// <summary>Where small ones fall that have no places of their own.</summary>
    public List<SceneObject> stormPlaces = [];

    /// <summary>What comes down with the first big one and shuts the neck. Off until then.</summary>
    public SceneObject fallenRocks = null!;

    public Template rockExplosionTemplate = null!, smokeTemplate = null!;

    private bool metBig1Fired, isNeckFree;

    /// <summary>The first are through the neck. A rock shuts it behind the last one, or once she is free: it must not part them.</summary>
    [TriggerEventHandler("AreaTriggerMetBig1")]
    public void OnNeckPassed(TriggerEvent passed) => Work.Start(this, ShutBehindLast());

    /// <summary>Whoever wants to go back through the neck finds it open, and more.</summary>
    [TriggerEventHandler("AreaTriggerBreakMetBig1")]
    public void OnBackAtNeck(TriggerEvent back)
    {
        isNeckFree = true;
        meteoriteController.BreakMeteorite(FirstStone);
        if (!fallenRocks.ActiveSelf) return;
        fallenRocks.SetActive(false);
        RockBlast.Explode(this, rockExplosionTemplate, smokeTemplate, fallenRocks.Transform.Position);
    }

    [TriggerEventHandler("AreaTriggerambassadress1")]
    public void OnRockPassed(TriggerEvent passed) => WakeFor(passed, NorthEastWakes);

    [TriggerEventHandler("AreaTriggerambassadress2")]
    public void OnBendReached(TriggerEvent reached) => WakeFor(reached, BendWakes);

    protected override void OnTriggerEvent(TriggerEvent triggerEvent)
    {
        base.OnTriggerEvent(triggerEvent);
        var cause = WasTriggeredByAmbassadress(triggerEvent) ? StageStones.Cause.Her : StageStones.Cause.Others;
        foreach (var fall in stones)
            if (fall.at == triggerEvent && (fall.cause == StageStones.Cause.Anybody || fall.cause == cause)) Drop(fall);
    }

    private void Drop(StageStones fall)
    {
        if (fall.big != null) meteoriteController.SendMeteorite(fall.big.Name, "", fall.delay);
        if (fall.small == 0) return;
        var places = fall.places.Count > 0 ? fall.places : stormPlaces;
        meteoriteController.SendSmallMeteorite([.. places.Select(static place => place.Name)], fall.small, fall.pause.a, fall.pause.b);
    }

    private IEnumerator<Wait> ShutBehindLast()
    {
        var neck = fallenRocks.Transform.Position;
        var world = UniqueGameObjects.GetWorld()!;
        yield return Wait.Until(() => metBig1Fired || world.GetSquads().TrueForAll(squad =>
            squad.Transform.Position.X > neck.X + NeckLength && squad.Transform.Position.Y > neck.Y - NeckHeight));
        DropFirstStone();
    }

    private void DropFirstStone()
    {
        if (metBig1Fired) return;
        metBig1Fired = true;
        meteoriteController.SendMeteorite(FirstStonePlace, FirstStone, 0);
        Work.Start(this, ShutNeck());
    }

    private IEnumerator<Wait> ShutNeck()
    {
        yield return Wait.Until(() => isNeckFree || SceneObject.Find(FirstStone) != null);
        fallenRocks.SetActive(!isNeckFree);
        if (ambassadresLiberated) LeadThroughNeck();
    }

    /// <summary>The rock will fly before anybody touches it. Without this, whoever is sent behind it would take her around through the boulders.</summary>
    private void LeadThroughNeck()
    {
        var obstacles = new List<NavMeshObstacle2d>();
        fallenRocks.GetAllInChildren(obstacles, includeInactive: true);
        if (SceneObject.Find(FirstStone) is var stone && stone != null) stone.GetAllInChildren(obstacles, includeInactive: true);
        foreach (var obstacle in obstacles) obstacle.Enabled = false;
    }

    private void WakeFor(TriggerEvent heard, string wave)
    {
        if (WasTriggeredByAmbassadress(heard)) Get<StageWaves>()!.Send(wave);
    }
}
