using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// The panel of the drill. It goes to the place of each kind of squad, triggers there what would otherwise need a battle, and shows the
/// state of the squad's abilities.
/// </summary>
internal sealed class DrillScene : BaseTestSceneScript
{
    private const int MostAbilities = 5;
    private const float EnergyStore = 1000;

    private static readonly Vector2 view = new(70, 20); // from the squad to the center of the view

    private readonly List<DrillGround> grounds = [];
    private readonly DrillUpgrades upgrades = new();
    private readonly List<GenericAbilityBase> abilities = []; // of the first member in view
    private DrillGround shown = null!;
    private DebugStatsScript stats = null!;

    protected override void OnStart()
    {
        SceneObject.FindAll(grounds);
        shown = grounds[0];
        stats = Object.Add<DebugStatsScript>();
        Supply();
        base.OnStart();
    }

    protected override void OnPhysicsStep()
    {
        abilities.Clear();
        var member = shown.Members.FirstOrDefault();
        if (member == null) return;
        foreach (var component in member.Components)
            if (component is GenericAbilityBase ability) abilities.Add(ability);
    }

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddPanelLabel("{0} enemies", label => label.Write(stats.currentEnemies));
        panel.AddPanelLabel("{0} s with these upgrades", label => label.Write((int)stats.currentPlayTime));
        for (var i = 0; i < MostAbilities; i++)
        {
            var index = i;
            panel.AddPanelLabel("{0}", label => Describe(label, index));
        }
        foreach (var ground in grounds)
            panel.AddButton(ground.Object.Name, _ => Show(ground), button => button.SetEnabled(ground != shown));
        panel.AddButton("New squad", _ => shown.Deploy());
        panel.AddButton("New enemies", _ => shown.SendEnemies());
        panel.AddButton("Hurt them", _ => shown.Members.ForEach(static unit => unit.GetHealthComponent()!.SetFactor(0.4f)));
        panel.AddButton("Fell one", _ => shown.Members[^1].GetHealthComponent()!.Kill(), button => button.SetEnabled(shown.Members.Count > 0));
        panel.AddButton("Abilities ready", _ => abilities.ForEach(static ability => ability.SetReady(true)));
        panel.AddButton("All upgrades", _ => Switch(() => upgrades.SwitchAll(true)));
        panel.AddButton("No upgrades", _ => Switch(() => upgrades.SwitchAll(false)));
        foreach (var upgrade in upgrades.Definitions)
        {
            var name = Localization.GetLocalizedString($"UPGRADE_NAME_{upgrade.name}");
            panel.AddButton(name, _ => Switch(() => upgrades.Switch(upgrade.name)), button =>
            {
                button.SetActive(DrillUpgrades.Concerns(upgrade, shown.MemberKey));
                button.Text.Text = DebugPanelScript.GetOnOffText(name, upgrades.IsOn(upgrade.name));
            });
        }
    }

    private bool Describe(DebugPanelLabel label, int index)
    {
        if (index >= abilities.Count) return false;
        var ability = abilities[index];
        var state = !ability.abilityEnabled ? "not learnt"
            : ability.IsRunning() ? "now"
            : ability.cooldown.IsFull() ? "ready" : $"{ability.cooldown.GetPercentage()} %";
        label.Text.Text = $"{Shorten(ability.GetType().Name)}: {state}";
        return true;
    }

    private static string Shorten(string type)
    {
        foreach (var part in (string[])["Army", "Mecha", "Master", "Script", "Behaviour", "Action"]) type = type.Replace(part, "");
        return type;
    }

    private void Show(DrillGround ground)
    {
        shown = ground;
        UniqueGameObjects.GetScrollManager()!.TweenCameraPosition(ground.Transform.Position.ToVector2() + view, round: true, 0.3f, Easing.QuadOut);
    }

    /// <summary>
    /// Units only read their settings when they are created, so all squads are created again. The player and all other objects stay, and
    /// read their settings again.
    /// </summary>
    private void Switch(Action change)
    {
        grounds.ForEach(static ground => ground.Dismiss());
        change();
        Equip();
        Supply();
        grounds.ForEach(static ground => ground.Deploy());
        stats.RefreshData();
    }

    private static void Equip()
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        player.Get<GameSettingsConfigurationScript>()!.Configure();
        var targets = new List<TargetableBehaviour>();
        SceneObject.FindAll(targets);
        foreach (var target in targets)
        {
            if (target.playerName != player.playerName || !target.IsAlive()) continue;
            var settings = target.Get<GameSettingsConfigurationScript>();
            if (settings != null) settings.Configure();
        }
    }

    /// <summary>Provides a command point for each squad, and fills the player's energy beyond its limit.</summary>
    private void Supply()
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        player.AddCommandPoints(grounds.Count - player.totalCommandPoints);
        player.Get<PlayerEnergyScript>()!.SetTotalEnergy(EnergyStore);
    }
}
