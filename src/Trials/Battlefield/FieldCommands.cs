using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A click sends the soldiers, S stuns the unit nearest to the pointer, and E causes an explosion there.</summary>
internal sealed class FieldCommands : Component
{
    private const string Help = """
        Click: the soldiers go there.
        X: the nearest unit is stunned.
        E: the ground explodes.
        F1: lanes and ranges.
        """;

    private const float Reach = 90;
    private const float StunSeconds = 3;
    private const float Room = 32; // the distance between two soldiers
    private const float DelayBetweenUnits = 0.04f;

    private readonly Damage blast =
        new() { minDamage = 100, maxDamage = 900, rangeType = RangeType.Area, areaDamageRange = Reach, considerAllMovementSpace = true };
    private readonly List<TargetableBehaviour> near = [];
    private readonly List<Vector2> places = [];

    public Camera camera = null!;
    public FieldPictures pictures = null!;

    protected override void OnStart()
    {
        var panel = Widgets.Panel(Widgets.Canvas("Canvas"), "Field", 0, 0, 300, 156);
        panel.Rect.Pin(new Vector2(0, 1), new Vector2(16, -16), new Vector2(300, 156));
        Widgets.Paragraph(panel, Help, 16, 0, 0, 0, 0).Rect.Stretch(22, 14, 14, 56);
    }

    protected override void OnFrame()
    {
        var pointer = camera.ScreenToWorld(Input.Pointer);
        DebugLines.Ellipse(pointer, new Vector2(Reach, Reach * Utils.RANGE_MULTIPLIER), Color.White);
        if (Input.Pressed(Key.Mouse0) && !Pointers.IsOverInterface()) SendSoldiers(pointer);
        if (Input.Pressed(Key.X)) StunNearest(pointer);
        if (Input.Pressed(Key.E)) Explode(pointer);
    }

    /// <summary>The soldiers stand in rows around the place, and the nearest ones get the first places.</summary>
    private void SendSoldiers(Vector2 place)
    {
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0);
        places.Clear();
        var columns = (int)MathF.Ceiling(MathF.Sqrt(soldiers.Count));
        for (var i = 0; i < soldiers.Count; i++)
            places.Add(place + new Vector2(i % columns - (columns - 1) / 2f, i / columns - (columns - 1) / 2f).ApplyGamePerspective() * Room);
        for (var i = 0; i < soldiers.Count; i++)
        {
            var order = soldiers[i].Get<ChangeRallyPointBehaviour>()!;
            if (order.isActive) order.JustChangeRallyPoint(places[i], i == 0);
            else order.ChangeRallyPoint(places[i], i * DelayBetweenUnits, i == 0);
        }
    }

    private void StunNearest(Vector2 place)
    {
        near.Clear();
        Utils.CollectTargetsInArea(PlayerFlags.All, new TargetsFilter
        {
            areaCenter = place, range = Reach, targets = near, movementSpaceType = MovementSpaceType.All, targetType = TargetType.All,
        });
        var nearest = near.MinBy(target => Vector2.DistanceSquared(target.GetPosition(), place));
        var stun = nearest == null ? null : nearest.Get<StunActionScript>();
        if (stun == null) return;
        stun.Stun();
        Work.Call(stun, StunSeconds, stun.RemoveStun);
    }

    private void Explode(Vector2 place)
    {
        Transform.Place(new Vector3(place, 0));
        pictures.Show("army_structure_explosion_big", Transform);
        Utils.DoDamage(null, new Vector3(place, 0), new DamageParameter { damage = blast, targetPlayersFlags = PlayerFlags.All });
    }
}
