using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>The gas that a bomb leaves. It poisons enemies of the bomb's owner.</summary>
public sealed class HeroMercenaryCloudsScript : Component
{
    private AreaEffectDamage area = null!;

    public void Init(int player, Configuration settings)
    {
        var damage = new GenericAreaDamageConfiguration { damageSource = Object, targetPlayers = PlayersManager.GetEnemies(player) };
        damage.Configure(settings);
        area.Init(damage);
    }

    protected override void OnCreate() => area = Get<AreaEffectDamage>()!;
}
