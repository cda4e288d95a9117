/*
 * Sets up a squad from the units in the scene, lets keys bring more enemies in squads of their
 * own, and steers a separate group. OnStart joins the scene's units and binds the keys. Mouse0
 * leads only the first squad, by an order to its leader, while the keys 5 to 7 send the group in
 * three ways. Every target is the pointer's place at the time of the release.
 */
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// Two ways to walk in formation. In the game's own way, a squad of five enemies follows its leader. In the other one, a group is arranged
/// around an invisible moving point.
/// </summary>
internal sealed class FormationsTestSceneScript : Component
{
    private const int SquadSize = 5;

    public TestFormationsGroupScript group = null!;

    /// <summary>The first one is the leader.</summary>
    public SceneObject[] testUnits = [];

    private readonly TestPeripheralKeyboardSpawnerHelper spawnerHelper = new();
    /// <summary>
    /// The squad that is being filled by Bring, or null if the next enemy has to start a new one.
    /// </summary>
    private Squad? currentSquad;

    protected override void OnStart()
    {
        // Orders the group to where it already stands, so it has a target before any key is used.
        group.MoveTo(group.Transform.LocalPosition.ToVector2());
        var squad = NewSquad();
        foreach (var unit in testUnits) Join(unit, squad);
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Mouse0, "the squad follows its leader there", SendLeader);
        keys.Released(Key.Alpha1, "a slavebot for the enemies' squad", () => Bring(0));
        keys.Released(Key.Alpha2, "a system monitor", () => Bring(1));
        keys.Released(Key.Alpha3, "an oculus", () => Bring(2));
        keys.Released(Key.Alpha4, "a taskmaster", () => Bring(3));
        keys.Released(Key.Alpha5, "the other group walks there together", SendGroup);
        keys.Released(Key.Alpha6, "each of them by a way of his own", () => Scatter(group.InternalMoveTo));
        keys.Released(Key.Alpha7, "each of them beside the same way", () => Scatter(group.MoveBeside));
    }

    private static SquadImpl NewSquad() => new(new SquadFormationFixedProvider());

    private static void Join(SceneObject unit, Squad squad)
    {
        unit.AddComponentIfNotExist<SquadUnitScript>().Join(squad);
        // Comes after the join, because the line above may just have added a component to the
        // unit.
        unit.Get<ActionsBehaviour>()!.ReloadActions();
    }

    private void SendLeader()
    {
        var order = testUnits[0].Get<ChangeRallyPointBehaviourBase>()!;
        // Ends the walk that is under way before the new order is given.
        order.Stop();
        order.ChangeRallyPoint(TrialField.Pointer, showFeedback: true);
    }

    private void Bring(int kind)
    {
        var enemy = spawnerHelper.Spawn(kind);
        enemy.Transform.Place(TrialField.Pointer.ToVector3());
        currentSquad ??= NewSquad();
        Join(enemy, currentSquad);
        // The count includes the enemy that has just joined: the fifth one completes the squad,
        // and the sixth starts another. The kinds may be mixed.
        if (currentSquad.GetMembers().Count == SquadSize) currentSquad = null;
    }

    private void SendGroup()
    {
        group.SetKeepsTogether(true);
        group.FaceTo(TrialField.Pointer);
        group.MoveTo(TrialField.Pointer);
    }

    /// <summary>
    /// Shared by the two ways of walking apart, which differ only in the method that is passed in.
    /// Keeping together is switched off first, since SendGroup may have left it on.
    /// </summary>
    private void Scatter(Action<Vector2> send)
    {
        group.SetKeepsTogether(false);
        send(TrialField.Pointer);
    }
}
