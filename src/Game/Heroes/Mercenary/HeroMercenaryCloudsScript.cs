using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Gas that a bomb leaves. It poisons whoever is hostile to the bomb's owner.</summary>
public class HeroMercenaryCloudsScript : Component
{
    private AreaEffectDamage area = null!; // from its creation on

    public void Init(int player, Configuration settings) => area.Init(ConfigurationUtils.ConfigureGenericAreaDamage(
        settings, new GenericAreaDamageConfiguration { damageSource = Object, targetPlayers = PlayersManager.GetEnemies(player) }));

    protected override void OnCreate() => area = Get<AreaEffectDamage>()!;
}
