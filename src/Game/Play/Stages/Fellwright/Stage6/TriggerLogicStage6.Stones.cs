using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

// What falls from the sky, and which of the enemies lying around as boulders only wake for her.
public sealed partial class TriggerLogicStage6
{
    [NameOf("object")] private const string FirstStonePlace = "MetBig1";
    [NameOf("event")] private const string NorthEastWakes = "She goes first past the rock", BendWakes = "She goes first around the bend";

    private const string FirstStone = "MeteorBig1";
    private const float NeckLength = 120, NeckHeight = 200; // from the rock to the far end of the neck

    public MeteoriteControllerScript meteoriteController = null!;

    /// <summary>The falling rocks, each with its event.</summary>
    public List<StageStones> stones = [];

    /// <summary>Where the small rocks of an event fall if it names no places.</summary>
    public List<SceneObject> stormPlaces = [];

    /// <summary>The rocks that fall with the first big one and block the neck. Switched off until then.</summary>
    public SceneObject fallenRocks = null!;

    public Template rockExplosionTemplate = null!, smokeTemplate = null!;

    private bool metBig1Fired, isNeckFree;

    /// <summary>
    /// The first units have passed the neck. A rock blocks it behind the last one, or once she is free, so that it never separates them
    /// from her.
    /// </summary>
    [TriggerEventHandler("AreaTriggerMetBig1")]
    public void OnNeckPassed(TriggerEvent passed) => Work.Start(this, ShutBehindLast());

    /// <summary>When someone wants to go back through the neck, the rocks are blown away.</summary>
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

    /// <summary>
    /// Makes paths lead through the blocked neck, because the rocks are gone before anyone reaches them. Otherwise units sent behind them
    /// would take her around through the boulders.
    /// </summary>
    private void LeadThroughNeck()
    {
        var obstacles = new List<NavMeshObstacle2d>();
        fallenRocks.GetAllInChildren(obstacles, includeInactive: true);
        SceneObject.Find(FirstStone)?.GetAllInChildren(obstacles, includeInactive: true);
        foreach (var obstacle in obstacles) obstacle.Enabled = false;
    }

    private void WakeFor(TriggerEvent heard, string wave)
    {
        if (WasTriggeredByAmbassadress(heard)) Get<StageWaves>()!.Send(wave);
    }
}
