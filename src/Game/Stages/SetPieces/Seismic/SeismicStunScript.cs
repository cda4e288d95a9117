using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Stages;

/// <summary>Stuns every unit on the ground near a strike, whoever it belongs to.</summary>
[Requires(typeof(EnemyRaadSeismicDeviceScript))]
public sealed class SeismicStunScript : Component
{
    private const string Identifier = "SeismicStun";

    public float range = 200;

    /// <summary>Seconds.</summary>
    public float duration = 0.8f;

    public Template? effectTemplate;

    private readonly List<TargetableBehaviour> near = [];
    private readonly Action<BaseStunModifier> configurator;

    public SeismicStunScript() => configurator = stun => stun.Configure(effectTemplate, duration);

    protected override void OnCreate() => Get<EnemyRaadSeismicDeviceScript>()!.EventStruck.Add(Stun);

    private void Stun(Vector2 place)
    {
        near.Clear();
        var filter = new TargetsFilter
        {
            areaCenter = place, range = range, targets = near, movementSpaceType = MovementSpaceType.Ground, targetType = TargetType.Unit
        };
        foreach (var player in Players.PLAYERS_ARRAY) Utils.CollectTargetsInArea(player, filter);
        foreach (var unit in near) ModifierUtils.AddModifier(unit.modifiers, Identifier, configurator);
    }
}
