using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Creates machines at the pointer, one at a time or three together.</summary>
internal sealed class PeripheralsImplementationTestSceneScript : Component
{
    [NameOf("object")] private const string PatrolZone = "TestPatrolZone";

    /// <summary>Has a <see cref="ShadowScript"/>.</summary>
    public Template shadowTemplate = null!;

    /// <summary>This object and its first child show whether the pointer is on them.</summary>
    public SceneObject inputTestObject = null!;

    public TestPeripheralKeyboardSpawnerHelper spawnerHelper = new();

    public void SpawnShadow(Vector3 position, UnitSize unitSize)
    {
        var shadow = PoolManager.Spawn(shadowTemplate);
        if (shadow == null) return;
        shadow.Get<ShadowScript>()!.Configure(unitSize);
        shadow.Transform.LocalPosition = position;
    }

    protected override void OnStart()
    {
        foreach (var o in (SceneObject[])[inputTestObject, inputTestObject.Transform.Child(0).Object])
            o.Add<TestInputViewScript>().bounds = new Bounds(Vector3.Zero, new Vector3(30, 30, 0));
        var keys = TrialKeys.Of(this);
        spawnerHelper.DeclareKeys(keys, static unit => unit.Transform.Place(TrialField.Pointer.ToVector3()));
        keys.Released(Key.Alpha0, "three go down the lane", () => SendSquad().ForEach(TrialField.SendDownTheLane));
        keys.Released(Key.Alpha9, "three guard a zone",
            () => SendSquad().ForEach(static member => member.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(PatrolZone)));
    }

    /// <summary>A system monitor leads two slavebots from the beginning of the lane.</summary>
    private List<SceneObject> SendSquad()
    {
        List<SceneObject> members = [spawnerHelper.Spawn(1), spawnerHelper.Spawn(0), spawnerHelper.Spawn(0)];
        var start = UniqueGameObjects.GetWorld()!.GetPath(0)!.GetNode(0, 0);
        foreach (var member in members) member.Transform.Place(start.ToVector3());
        TrialField.FormSquad(members);
        return members;
    }
}
