using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Stages;

/// <summary>
/// Stuns every unit on the ground near a strike, whoever it belongs to. When the unit can move again, it can't see far yet because of the dust.
/// </summary>
[Requires(typeof(EnemyRaadSeismicDeviceScript))]
public sealed class SeismicStunScript : Component
{
    private const string Identifier = "SeismicStun", DustIdentifier = "SeismicDust";

    public float range = 200;

    /// <summary>Seconds.</summary>
    public float duration = 0.8f;

    public Template? effectTemplate;

    /// <summary>Seconds until the dust has settled, and how far units can see until then, as a share of the usual distance.</summary>
    public float dustDuration = 4, dustVision = 0.5f;

    private readonly List<TargetableBehaviour> near = [];
    private readonly Action<BaseStunModifier> configurator;
    private readonly Action<SpecialEclipseModifier> dustConfigurator;

    public SeismicStunScript()
    {
        configurator = stun => stun.Configure(effectTemplate, duration);
        dustConfigurator = dust =>
        {
            dust.Configure(null, dustDuration);
            dust.VisionBuff = dustVision;
        };
    }

    protected override void OnCreate() => Get<EnemyRaadSeismicDeviceScript>()!.EventStruck.Add(Stun);

    private void Stun(Vector2 place)
    {
        near.Clear();
        var filter = new TargetsFilter
        {
            areaCenter = place, range = range, targets = near, movementSpaceType = MovementSpaceType.Ground, targetType = TargetType.Unit
        };
        foreach (var player in Players.PLAYERS_ARRAY) Utils.CollectTargetsInArea(player, filter);
        foreach (var unit in near)
        {
            ModifierUtils.AddModifier(unit.modifiers, Identifier, configurator);
            ModifierUtils.AddModifier(unit.modifiers, DustIdentifier, dustConfigurator);
        }
    }
}
