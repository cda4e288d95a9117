using System.Text;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class GameContentCheckTests
{
    // ¤ stands for an invalid byte.
    [Theory]
    [InlineData("templates/x.json", "[{ 'type': 'GameSettingsConfigurationScript',\n'configurationKey': 'army_snipr' }]",
        "(2): x (GameSettingsConfigurationScript): configurationKey")]
    [InlineData("templates/x.json", "[{ 'type': 'TargetableBehaviour',\n'playerName': 'Soldier' }]", "(2): x (TargetableBehaviour): playerName")]
    [InlineData("templates/x.json", "[{ 'type': 'RangeAttackMeleeEventBehaviour',\n'eventActionNames': ['hitt'] }]",
        "(2): x (RangeAttackMeleeEventBehaviour): eventActionNames")]
    [InlineData("templates/x.json", "[{ 'type': 'NamedAnimationPlayer',\n'animationName': '' }]", "(2): x (NamedAnimationPlayer): animationName")]
    [InlineData("templates/x.json", "[{ 'type': 'RotationTrackingAnimatedBehaviour',\n'rotationAnimationName': 'peripherals_supressor_idle' }]",
        "(2): x (RotationTrackingAnimatedBehaviour): rotationAnimationName")]
    [InlineData("templates/x.json", "[{ 'type': 'NamedSpriteComponent',\n'spriteName': 'rangr' }]", "(2): x (NamedSpriteComponent): spriteName")]
    [InlineData("templates/x.json", "[{ 'type': 'Label' }, { 'type': 'LocalizedUITextScript',\n'textDataResourceId': 'menu_fond' }]",
        "(2): x (LocalizedUITextScript): textDataResourceId")]
    [InlineData("templates/x.json", "[{ 'type': 'EnemiesPatrolZoneBehaviour',\n'range': 1e308 }]", "(2): x (EnemiesPatrolZoneBehaviour): range")]
    [InlineData("scenes/x.json", "[{ 'name': 'x', 'components': [{ 'type': 'RaadBossPowerGroupScript' },\n{ 'type': 'RaadBossPowersController', 'powerGroups': ['x'] }] }]",
        "(2): x (RaadBossPowersController): powerGroups: x has no active charge")]
    [InlineData("templates/x.json", "[{ 'type': 'GameSettingsConfigurationScript', 'configurationKey': 'raad_boss_1' }, { 'type': 'RaadBossSparksSpecialAttackScript',\n"
        + "'specialConfigurationKey': 'sparkAttack' }]", "(2): x (RaadBossSparksSpecialAttackScript): specialConfigurationKey")]
    [InlineData("scenes/x.json", "[{ 'name': 'Enemies', 'components': [{ 'type': 'PlayerControllerBase',\n'race': 'Peripheroid' }] }]",
        "(2): Enemies (PlayerControllerBase): race")]
    [InlineData("templates/x.json", "[{ 'type':\n'PeripheralDoorScript' }]", "(1): x (PeripheralDoorScript): ")]
    [InlineData("scenes/x.json", "[{ 'name': 'x', 'components': [{ 'type': 'GroundPicture' }, { 'type': 'Sprite' }, { 'type': 'PeripheralBridgeModel' }, "
        + "{ 'type': 'PeripheralBridgeScript', 'bridgeModel': 'x', 'step': 'x', 'end': 'x',\n'stepsCount': 3 }] }]", "(2): x (PeripheralBridgeScript): stepsCount")]
    [InlineData("templates/x.json", "[{ 'type':\n'EnemyRaadTachyonEliteEnergyOutburst', 'portalTemplate': 'x', 'delayedActivationTemplate': 'x' }]", "(1): x (EnemyRaadTachyonEliteEnergyOutburst): portalPacks")]
    [InlineData("templates/x.json", "[{ 'type': 'EnemyRaadPilotVehicleEffectController',\n'pilotDelays': [1, 1, 1] }]",
        "(2): x (EnemyRaadPilotVehicleEffectController): pilotDelays")]
    [InlineData("templates/x.json", "[{ 'type': 'EnemyRaadGyrodromeStructure', 'vehicleTemplate': 'x',\n'spawnPositions': ['a', 'b'] }], "
        + "'children': [{ 'name': 'a', 'position': [0, 40] }, { 'name': 'b', 'position': [12, 50] }]", "(2): x (EnemyRaadGyrodromeStructure): spawnPositions[1]")]
    [InlineData("templates/battle.json", "[{ 'type': 'InputManagerBehaviour' }]", ": WorldCamera: ")]
    [InlineData("settings/army.json", "{ 'army_sniper':\n{ 'hp': 3", "(2): ")]
    [InlineData("settings/army.json", "{ 'army_sniper':\n{ 'hp': 1e308 } }", "(2): ")]
    [InlineData("settings/UpgradesDefinitions.json", "{\n\n", "(3): ")]
    [InlineData("settings/StagesSettings.json", "{ 'stages': { 'a': { 'planet': 'Raads' }, 'b': { 'planet': 'Peripheral' },\n'c': { 'planet': 'Raads' } } }",
        "(2): c: planet")]
    [InlineData("settings/ProgressionSettings.json", "{ 'general': { 'maxHeroLevel': 3 }, 'xpSettings': {\n'xpPerLevel': [1, 2] } }", "(2): xpSettings: xpPerLevel")]
    [InlineData("settings/PowersProgressionSettings.json", "{ 'Raads': {\n'power_gone': {} } }", "(2): Raads: power_gone")]
    [InlineData("settings/UpgradesDefinitions.json", "{ 'upgrade_definitions': { 'a':\n{ 'baseCost': 10 } } }", "(2): a: costMultiplier")]
    [InlineData("settings/UpgradesDefinitions.json", "{ 'upgrade_definitions': { 'a': { 'costMultiplier': [1],\n'dependencies': ['b'] } } }", "(2): a: dependencies")]
    [InlineData("settings/UpgradesDefinitions.json", "{ 'general': { 'costIncrement': 3 }, 'upgrade_definitions': { 'a':\n{ 'baseCost': 40, 'costMultiplier': [1, 2] } } }",
        "(2): a: baseCost")]
    [InlineData("settings/GameConfiguration.json", "{ 'powerOffers': [\n{ 'identifier': 'power_new' }] }", "(2): power_new: polaroid")]
    [InlineData("settings/UpgradesDefinitions.json", "{ 'upgrade_definitions': { 'a': { 'treePosition': [1, 2] }, 'b': {\n'treePosition': [1, 2] } } }", "(2): b: treePosition")]
    [InlineData("settings/UpgradesDefinitions.json", "{ 'upgrade_definitions': { 'a': {\n'treePosition': [1, 7] } } }", "(2): a: treePosition")]
    [InlineData("settings/UpgradesDefinitions.json", "{ 'upgrade_definitions': { 'a': { 'settingsOverrides': {\n'army_snipr': { 'hp': [3] } } } } }",
        "(2): a: army_snipr: the settings have no such block")]
    [InlineData("settings/army.json", "{ 'army_sniper': { 'unitSize':\n{} } }", "(2): army_sniper: unitSize: one of Small,")]
    [InlineData("settings/army.json", "{ 'army_sniper': { 'unitSize':\n'Smal' } }", "(2): army_sniper: unitSize: one of Small,")]
    [InlineData("settings/army.json", "{ 'army_sniper': {\n'xcaptureWeight': 1.0 } }", "(2): army_sniper: xcaptureWeight: nothing reads this")]
    [InlineData("settings/army.json", "{ 'army_sniper': { 'damage': {\n'minDamage': -3.0 } } }", "(2): army_sniper.damage: minDamage: -3 is below 0")]
    [InlineData("settings/army.json", "{ 'army_sniper': { 'armor': {\n'maxRange': 3.0 } } }", "(2): army_sniper.armor: maxRange: this is read elsewhere")]
    [InlineData("settings/army.json", "{ 'hero_tank': { 'damage': { 'damageReducedByDistance': true } }, 'hero_mecha': { 'damage': {\n'damageReducedByDistance': true } } }",
        "(2): hero_mecha.damage: damageReducedByDistance: this is read elsewhere")]
    [InlineData("settings/army.json", "{ 'hero_mecha': { 'heroPortrait': {\n'respawnTime': 30 } } }", "(2): hero_mecha.heroPortrait: respawnTime: this is read elsewhere")]
    [InlineData("settings/army.json", "{ 'army_sniper': { 'unitSize': 'Small',\n'unitSize': 'Big' } }", "(2): ")]
    [InlineData("settings/UpgradesDefinitions.json", "{ 'upgrade_definitions': { 'a': {\n'baseCots': 3 } } }", "(2): upgrade_definitions.a: baseCots: nothing reads this")]
    [InlineData("packs/x.xml", "<waves><pack><name>Raid</name></pack>\n<pack><name>Raid</name></pack></waves>", "(2): pack: another pack is called")]
    [InlineData("packs/x.xml", "<waves><pack><packvariation><wave>\n<spawn><creep>x</creep><max>0</max></spawn></wave></packvariation></pack></waves>",
        "(2): spawn: <max> is 0")]
    [InlineData("scenes/x.json", "[{ 'name': 'x', 'components': [{ 'type': 'Region',\n'range': -5 }] }]", "(2): x (Region): range")]
    [InlineData("scenes/x.json", "[{ 'name': 'x',\n'position': [5] }]", "(2): x: position: [x, y] belongs here")]
    [InlineData("scenes/x.json", "[{ 'name': 'x', 'components': [{ 'type': 'GroundPicture', 'area': [0, 0, 9, 9],\n'look': 'canyonn' }] }]", "(2): x (GroundPicture): look")]
    [InlineData("scenes/x.json", "[{ 'name': 'x', 'components': [{ 'type': 'GroundPicture', 'area': [0, 0, 900, 900] }, { 'type': 'BezierPath',"
        + "'points': [{ 'position': [0, 0] },\n{ 'position': [0, 7200] }] }] }]", "(2): x (BezierPath): points[1]")]
    [InlineData("settings/general.json", "{ 'player': { 'player_actions': { 'a':\n{ 'actionType': 'spawn_sqaud' } } } }", "(2): a: actionType")]
    [InlineData("settings/GameConfiguration.json", "{ 'powerOffers': [{ 'identifier': 'power_x', 'offerCost': {\n'currencyType': 'Gold' } }] }",
        "(2): power_x.offerCost.currencyType: one of Credits,")]
    [InlineData("packs/first.xml", "<packs>\n¤", "(2): ")]
    public void A_mistake_is_named_with_file_and_line(string file, string text, string place)
    {
        var problems = Check((file, text));
        Assert.Contains(problems, problem => problem.StartsWith(file + place, StringComparison.Ordinal));
    }

    [Fact]
    public void No_upgrade_is_sold_that_changes_what_nobody_reads()
    {
        var problems = Check(
            ("settings/army.json", "{ 'army_sniper': {\n// unread: loyalty\n'loyalty': 1 } }"),
            ("stories/x.json", "{ 'settings': { 'army_sniper.loyalty': 2 } }"),
            ("settings/UpgradesDefinitions.json", "{ 'upgrade_definitions': { 'a': { 'settingsOverrides': { 'army_sniper': {\n'loyalty': [3] } } } } }"));
        Assert.Contains(problems, static problem => problem.StartsWith("settings/UpgradesDefinitions.json(2)") && problem.EndsWith("loyalty: nothing reads this"));
    }

    /// <summary>One of the player's actions also has a "type", which may be any text.</summary>
    [Fact]
    public void A_word_of_the_settings_is_one_that_its_reader_knows()
    {
        var problems = Check(
            ("settings/army.json", "{ 'smokers': {\n'squadType': 'ARMY_SMOKER' } }"),
            ("templates/x.json", "[{ 'type': 'GameSettingsConfigurationScript', 'configurationKey': 'smokers' }, { 'type': 'SquadBehaviour' }]"));
        Assert.Contains(problems, static problem => problem.StartsWith("settings/army.json(2): smokers: squadType: one of NONE, ARMY_RANGER"));
    }

    [Fact]
    public void A_marked_field_needs_its_setting()
    {
        var problems = Check(
            ("settings/general.json", "{ 'well': { 'energySource': { 'extractionLowPerSec': 1.0, 'extractionHighPerSec': 2.0 } } }"),
            ("templates/x.json", "[{ 'type': 'EnergySourceScript' }, { 'type': 'GameSettingsConfigurationScript',\n'configurationKey': 'well' }]"));
        Assert.Contains(problems, static problem => problem.StartsWith("templates/x.json(2)") && problem.Contains("EnergySourceScript needs \"energySource.total\""));
        Assert.DoesNotContain(problems, static problem => problem.Contains("needs \"energySource.extraction"));
    }

    [Fact]
    public void An_ability_with_an_effect_needs_the_event_for_it()
    {
        var problems = Check(
            ("data/shown.json", "{ 'type': 'AbilityAnimationDelegateDataAsset' }"),
            ("templates/x.json", "[{ 'type': 'AbilityAnimationDelegate', 'abilityDataAsset': 'shown' }, { 'type': 'ArmyGunnerRepairActionBehaviour', 'abilityAnimation': '.' },\n"
                + "{ 'type': 'FengarKingEatBehaviour', 'abilityAnimation': '.' }]"));
        Assert.Contains(problems, static problem => problem.StartsWith("templates/x.json(2)") && problem.Contains("never takes effect"));
        Assert.DoesNotContain(problems, static problem => problem.StartsWith("templates/x.json(1)") && problem.Contains("never takes effect"));
    }

    [Fact]
    public void A_vehicle_must_know_those_whom_it_has_set_on_fire()
    {
        var problems = Check(
            ("templates/ground.json", "[{ 'type': 'FireAreaEffectDamageScript', 'modifierIdentifier': 'Fire' }]"),
            ("templates/x.json", "[{ 'type': 'MechaFlamethrowerIgniterScript', 'fireFloorTemplate': 'ground' },\n{ 'type': 'EnemyRaadVehicleFireRangeAttackBehaviour' }]"));
        Assert.Contains(problems, static problem => problem.StartsWith("templates/x.json(2)") && problem.Contains("puts \"Fire\" on them"));
    }

    [Fact]
    public void A_charge_of_fire_throws_only_what_can_burn()
    {
        var problems = Check(("templates/bomb.json", "[{ 'type': 'RaadBossBombScript' }]"),
            ("templates/x.json", "[{ 'type': 'RaadBossPowerFireAttackScript',\n'projectileTemplate': 'bomb' }]"));
        Assert.Contains(problems, static problem => problem.StartsWith("templates/x.json(2)") && problem.EndsWith("bomb needs a TowerRocketNapalmBombScript"));
    }

    [Fact]
    public void A_boss_plays_only_what_his_puppet_can_do()
    {
        var problems = Check(
            ("data/old_grumble.json", "{ 'type': 'ExoSkeletonDataAsset', 'document': 'skeletons/old_grumble' }"),
            ("templates/x.json", "[{ 'type': 'ExoSkeletonData', 'asset': 'old_grumble' }, { 'type': 'ExoSkeletonAnimator', 'data': '.' },"
                + "{ 'type': 'PuppetAnimationController', 'figure': '.' }, { 'type': 'FellwrightBossModelHelper' },\n"
                + "{ 'type': 'FellwrightBossModelViewImpl', 'animator': '.', 'modelHelper': '.', 'bombReference': '.', 'bombWhileHiddenReference': '.',"
                + "'blastReference': '.', 'particlePositionReference': '.', 'hiddenNavObstacles': '.', 'visibleNavObstacles': '.',"
                + "'showingAnimationStateName': 'Dance', 'hidingAnimationStateName': 'Idle', 'firingBombAnimationStateName': 'Hide' }]"));
        Assert.Contains(problems, static problem => problem.StartsWith("templates/x.json(2)") && problem.Contains("has no move \"Dance\""));
        Assert.Contains(problems, static problem => problem.Contains("\"Idle\" of old_grumble never ends"));
        Assert.Contains(problems, static problem => problem.Contains("\"Hide\" of old_grumble never tells \"bomb_spawn\""));
    }

    private static List<string> Check(params ReadOnlySpan<(string Name, string Text)> files)
    {
        var content = Directory.CreateTempSubdirectory("content").FullName;
        foreach (var (name, text) in files)
        {
            var path = System.IO.Path.Combine(content, name);
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(path)!);
            var whole = name.StartsWith("templates") ? $"{{ 'components': {text} }}" : text;
            File.WriteAllBytes(path, Encoding.Latin1.GetBytes(whole.Replace('\'', '"')));
        }
        var problems = GameContentCheck.Run(content).Select(static problem => problem.ToString()).ToList();
        Directory.Delete(content, recursive: true);
        return problems;
    }
}
