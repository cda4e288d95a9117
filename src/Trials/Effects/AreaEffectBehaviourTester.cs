using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Lets an effect on the ground that stands in the scene work as if a player had made it.</summary>
internal sealed class AreaEffectBehaviourTester : Component
{
    public AreaEffectBehaviour areaEffect = null!;

    /// <summary>For an area that damages.</summary>
    public GenericAreaDamageConfiguration areaDamageConfiguration;

    /// <summary>Says how far it reaches, if set.</summary>
    public Region? region;

    /// <summary>Whose friends or enemies it reaches.</summary>
    public string playerName = Players.PLAYER_0;
    public PlayerAllianceType targetAlliance = PlayerAllianceType.Enemy;

    protected override void OnEnable()
    {
        if (areaEffect is AreaEffectDamage damaging) damaging.Init(areaDamageConfiguration);
        else areaEffect.Init();
        if (region != null) areaEffect.areaEffect.Range = region.range;
        areaEffect.areaEffect.TargetPlayerFlags = PlayersManager.GetAlliancePlayers(Players.GetPlayerNumber(playerName), targetAlliance);
    }
}
