using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Battlefield.Targeting;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;

namespace Quellmarch.Developer.Battlefield;

/// <summary>A click sends the soldiers, S stuns who is near the pointer, E lets the ground explode there.</summary>
internal sealed class FieldCommands : Component
{
    private const float Reach = 90;
    private const float StunSeconds = 2;

    private readonly Damage blast = new() { minDamage = 15, maxDamage = 60, rangeType = RangeType.Area, areaDamageRange = Reach };
    private readonly List<TargetableBehaviour> near = [];
    private readonly List<Vector2> places = [];

    public Camera camera = null!;

    protected override void OnFrame()
    {
        var pointer = camera.ScreenToWorld(Input.Pointer);
        DebugLines.Ellipse(pointer, new Vector2(Reach, Reach * Utils.RANGE_MULTIPLIER), Color.White);
        if (Input.Pressed(Key.Mouse0) && !Pointers.IsOverInterface()) SendSoldiers(pointer);
        if (Input.Pressed(Key.S)) StunAround(pointer);
        if (Input.Pressed(Key.E)) Utils.DoDamage(null, new Vector3(pointer, 0), new Utils.DamageParameter { damage = blast, targetPlayersFlags = PlayerFlags.All });
    }

    private void SendSoldiers(Vector2 place)
    {
        var world = UniqueGameObjects.GetWorld()!;
        var soldiers = world.GetPlayerUnits(Players.PLAYER_0);
        places.Clear();
        world.GenerateRandomValidPoints(place, new Interval(30, 30), 2 * soldiers.Count, places);
        for (var i = 0; i < soldiers.Count && i < places.Count; i++)
        {
            var movement = soldiers[i].NavMovementBehaviour;
            if (movement != null && movement.CanMove) movement.SetDestination(places[i]);
        }
    }

    private void StunAround(Vector2 place)
    {
        near.Clear();
        Utils.CollectTargetsInArea(PlayerFlags.All, new TargetsFilter
        {
            areaCenter = place, range = Reach, targets = near, movementSpaceType = MovementSpaceType.All, targetType = TargetType.All,
        });
        foreach (var target in near)
        {
            var stun = target.Get<StunActionScript>();
            if (stun == null) continue;
            target.NavMovementBehaviour!.Stop();
            stun.Stun();
            Work.Call(stun, StunSeconds, stun.RemoveStun);
        }
    }
}
