using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A click marks an enemy as the one to be attacked, or takes his mark away.</summary>
internal sealed class AttackPrioritiesTestSceneController : BaseTestSceneScript
{
    private const float Reach = 20;

    /// <summary>Of somebody who is to last.</summary>
    public HealthBehaviour health = null!;

    private readonly List<TargetableBehaviour> targets = [];

    /// <summary>None of the player's own.</summary>
    public SceneObject? FindNearestObject(Vector2 position, float distance)
    {
        targets.Clear();
        SceneObject.FindAll(targets);
        var nearest = new Nearest(position);
        targets.RemoveAll(target => target.playerName == Players.PLAYER_0 || nearest.Measure(target) > distance * distance);
        TargetSorting.Sort(targets, nearest);
        return targets.Count == 0 ? null : targets[0].Object;
    }

    public void ToggleTarget(SceneObject enemy)
    {
        var isTarget = UniqueGameObjects.GetWorld()!.GetPlayerController(Players.PLAYER_0)!.ToggleManualTarget(enemy.Get<TargetableBehaviour>()!);
        enemy.GetInChildren<Sprite>()!.SetTint(isTarget ? Color.FromHex(0xFF0000) : Color.White);
    }

    protected override void OnStart()
    {
        base.OnStart();
        health.Invulnerable = true;
        Keys.Released(Key.Mouse0, "marks an enemy as the first target", () =>
        {
            var enemy = FindNearestObject(TrialField.Pointer, Reach);
            if (enemy != null) ToggleTarget(enemy);
        });
    }

    /// <summary>Who is nearer by less than a whole (squared) unit isn't.</summary>
    private sealed class Nearest(Vector2 position) : TargetSearcherComparer
    {
        public float Measure(TargetableBehaviour target) => Vector2.DistanceSquared(target.GetPosition(), position);

        public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => (int)(Measure(x!) - Measure(y!));
    }
}
