using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Units that change sides, and bombs and gas that only hurt the enemies of their owner.</summary>
internal sealed class MultiplePlayersTestSceneController : BaseTestSceneScript
{
    private const string BombSettings = "hero_mercenary.special_bomb", CloudSettings = "myCustomSpecialBomb";

    private static readonly string[] owners = [Players.PLAYER_0, Players.PLAYER_1, Players.PLAYER_2];

    public TargetableBehaviour[] targets = [];
    public Spawner spawner = null!;
    public WaveSpawn waveSpawn = new();

    /// <summary>The owner of the bombs and the gas.</summary>
    public int player;
    public Template mercenaryBombTemplate = null!;
    public Template mercenaryCloudsTemplate = null!;

    private PoolableStructReference<HeroMercenaryBombScript> _mercenaryBomb;

    protected override void OnStart()
    {
        base.OnStart();
        var squads = new List<SquadBehaviour>();
        SceneObject.FindAll(squads);
        foreach (var squad in squads) squad.PreconfigureSquadSlots();
        GameSettings.currentGameSettings.SetConfiguration(CloudSettings, ConfigurationFactory.createConfiguration()
            .f("area", 50).f("modifierDamage", 95).f("modifierDuration", 0.5f).f("duration", 7).i("damageType", 0).i("targetType", -1)
            .b("enabled", false).i("movementSpaceType", -1).i("rangeType", (int)RangeType.Area));

        Keys.Released(Key.Alpha1, "they belong to three sides", () => ChangeOwners(owners));
        Keys.Released(Key.Alpha2, "all are soldiers", () => ChangeOwners([Players.PLAYER_0]));
        Keys.Released(Key.Alpha3, "another enemy comes", () => spawner.SpawnUnit(waveSpawn));
        Keys.Released(Key.Alpha4, "a bomb at the pointer, then its explosion", PlantOrExplode);
        Keys.Released(Key.Alpha5, "gas at the pointer", LeaveGas);
    }

    private void ChangeOwners(string[] to)
    {
        for (var i = 0; i < targets.Length; i++)
            if (targets[i] != null) targets[i].ChangePlayer(to[i % to.Length]);
    }

    private void PlantOrExplode()
    {
        if (_mercenaryBomb.Reference is { } planted)
        {
            planted.ExplodeAndDamage();
            _mercenaryBomb.Reference = null;
            return;
        }
        var bomb = TrialField.Bring(mercenaryBombTemplate, TrialField.Pointer);
        if (bomb == null) return;
        _mercenaryBomb.Reference = bomb.Get<HeroMercenaryBombScript>()!;
        _mercenaryBomb.Reference!.Init(player, GameSettings.currentGameSettings.GetConfigurationFromPath(BombSettings, null)!);
    }

    private void LeaveGas()
    {
        var gas = TrialField.Bring(mercenaryCloudsTemplate, TrialField.Pointer);
        if (gas != null) gas.Get<HeroMercenaryCloudsScript>()!.Init(player, GameSettings.currentGameSettings.GetConfiguration(CloudSettings));
    }
}
