using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Runs a ground effect that is already in the scene as if a player had created it.</summary>
internal sealed class AreaEffectBehaviourTester : Component
{
    public AreaEffectBehaviour areaEffect = null!;

    /// <summary>For an area that deals damage.</summary>
    public GenericAreaDamageConfiguration areaDamageConfiguration;

    /// <summary>What a fire deals once when it starts, to the configuration's players. Without it, the fire only burns.</summary>
    public Damage? damage;

    /// <summary>The size of the area, if it is set.</summary>
    public Region? region;

    /// <summary>The player whose friends or enemies are affected.</summary>
    public string playerName = Players.PLAYER_0;
    public PlayerAllianceType targetAlliance = PlayerAllianceType.Enemy;

    protected override void OnEnable()
    {
        if (areaEffect is FireAreaEffectDamageScript fire) fire.Init(areaDamageConfiguration, damage);
        else if (areaEffect is AreaEffectDamage damaging) damaging.Init(areaDamageConfiguration);
        else areaEffect.Init();
        if (region != null) areaEffect.areaEffect.Range = region.range;
        areaEffect.areaEffect.TargetPlayerFlags = PlayersManager.GetAlliancePlayers(Players.GetPlayerNumber(playerName), targetAlliance);
    }
}
