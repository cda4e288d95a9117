using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Clicking an enemy marks it as a target, or removes its mark.</summary>
internal sealed class AttackPrioritiesTestSceneController : BaseTestSceneScript
{
    private const float Reach = 20;

    /// <summary>The health of a unit that must survive.</summary>
    public HealthBehaviour health = null!;

    private readonly List<TargetableBehaviour> targets = [];

    /// <summary>Ignores the player's own units.</summary>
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

    /// <summary>Differences of less than one (squared) unit are ignored.</summary>
    private sealed class Nearest(Vector2 position) : TargetSearcherComparer
    {
        public float Measure(TargetableBehaviour target) => Vector2.DistanceSquared(target.GetPosition(), position);

        public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => (int)(Measure(x!) - Measure(y!));
    }
}
