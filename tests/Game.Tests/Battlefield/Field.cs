using System.Text.Json;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Game.Tests.Battlefield;

/// <summary>An empty battle of 2000 × 1500 around (0, 0), walkable from edge to edge.</summary>
internal sealed class Field
{
    public Field()
    {
        Log.ErrorsAreFatal = true;
        Log.ConsoleLevel = LogLevel.Warning;
        GameLoop.Reset();
        var o = new SceneObject("World");
        o.Add<Extent>();
        World = o.Add<World>();
        AddArea(GroundKind.Walkable, -1000, -750, 1000, 750);
    }

    public World World { get; }

    public static GroundArea AddArea(GroundKind kind, float left, float bottom, float right, float top)
    {
        var area = Template.Build("ground", o => o.Add<GroundArea>().Kind = kind).Instantiate().Get<GroundArea>()!;
        area.Points = [new(left, bottom), new(right, bottom), new(right, top), new(left, top)];
        return area;
    }

    public static TargetableBehaviour AddUnit(string player, float x = 0, float y = 0, float health = 100, Action<TargetableBehaviour>? fill = null)
    {
        var template = UnitTemplate(player, health, fill);
        var unit = template.Instantiate();
        unit.Transform.Place(new Vector3(x, y, 0));
        unit.Get<QuadTreeBehaviour>()!.UpdatePosition();
        return unit.Get<TargetableBehaviour>()!;
    }

    public static Template UnitTemplate(string player, float health = 100, Action<TargetableBehaviour>? fill = null) => Template.Build("unit", o =>
    {
        o.Add<QuadTreeBehaviour>();
        var targetable = o.Add<TargetableBehaviour>();
        targetable.playerName = player;
        targetable.targetType = TargetType.Unit;
        var h = o.Add<HealthBehaviour>();
        h.initHealth = h.currentHealth = health;
        fill?.Invoke(targetable);
    });

    public static NavMovementBehaviour AddWalker(float x, float y, float speed = 3, string player = Players.PLAYER_0) =>
        AddUnit(player, x, y, fill: t =>
        {
            t.Object.Add<MovementBehaviour>().speed = speed;
            t.Object.Add<NavMovementBehaviour>();
        }).NavMovementBehaviour!;

    public static Configuration Settings(string json) => new ConfigurationJSONImpl(JsonDocument.Parse(json).RootElement);

    internal sealed class Extent : Component, WorldBoundsProvider
    {
        public Bounds GetWorldBounds() => new(Vector3.Zero, new Vector3(2000, 1500, 0));
    }
}
