using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Effects;

namespace Quellmarch.Developer;

/// <summary>Beams away whatever is clicked, and brings it back elsewhere. A squad can be beamed in.</summary>
internal sealed class UnitsGenericTeleportEffectTestSceneScript : Component
{
    private const string Prefix = "TeleportTest";
    private const float Reach = 20;

    public Template testSquadTemplate = null!;

    private readonly List<TargetableBehaviour> units = [];
    private SceneObject? unitGameObject;
    private TeleportEffectScript? teleportEffect;
    private bool isAway;

    /// <summary>Only finds objects whose name marks them for this test.</summary>
    public SceneObject? FindNearestObject(Vector2 point, float distance)
    {
        SceneObject.FindAll(units);
        return units.Where(unit => unit.Object.Name.StartsWith(Prefix, StringComparison.Ordinal) && Distance(unit) <= distance)
            .MinBy(Distance) is { Exists: true } nearest ? nearest.Object : null;

        float Distance(TargetableBehaviour unit) => Vector2.Distance(unit.Transform.Position.ToVector2(), point);
    }

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Mouse0, "beams somebody away, and back to another place", () => Beam(TrialField.Pointer));
        keys.Released(Key.Mouse1, "a squad is beamed in", () => BringSquad(TrialField.Pointer));
    }

    private void BringSquad(Vector2 pointer) => ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnSquad(
        pointer, testSquadTemplate, pointer, doTeleportAnim: true, unitTemplate: null, showFeedback: true);

    private void Beam(Vector2 pointer)
    {
        if (teleportEffect != null) return;
        if (!isAway) unitGameObject = FindNearestObject(pointer, Reach);
        if (unitGameObject == null) return;
        teleportEffect = UniqueGameObjects.GetWorld()!.EffectsController!.CreateTeleport();
        teleportEffect.EventTeleportEffectCompleted.Add(_ => teleportEffect = null);
        teleportEffect.EventTeleportEffectSwitch.Add(effect => effect.GetEffectTarget()!.SetActive(!isAway));
        isAway = !isAway;
        if (isAway)
        {
            teleportEffect.TeleportOut(unitGameObject, 0);
            return;
        }
        unitGameObject.Transform.SetLocalPosition2(pointer);
        teleportEffect.TeleportIn(unitGameObject, 0, withEffect: true);
    }
}
