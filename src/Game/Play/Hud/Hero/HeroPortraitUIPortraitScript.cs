using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Heroes;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>The hero's face. Clicking it selects him and shows where he is. It flashes red when he is hit, and changes when he is dead.</summary>
public sealed partial class HeroPortraitUIPortraitScript : Component
{
    private const float FadeSpeed = 10;

    private static readonly Color hitColor = new(1, 0, 0);

    public Image portraitAlive = null!;
    public Image portraitDead = null!;
    public Button portraitButton = null!;

    /// <summary>Shown while the hero is selected.</summary>
    public SceneObject selectedIndicator = null!;

    /// <summary>Shown over the dead hero's face until he is back.</summary>
    public InappsUICooldownScript? respawnCooldown;

    /// <summary>Points at the hero when he is hit out of sight.</summary>
    [Carries(typeof(UnderAttackWarningScript))] public Template? warningTemplate;

    /// <summary>For somebody who has to leave at once: while the player can see the squad, a click doesn't move the ground away below his pointer.</summary>
    public bool keepsView;

    [NameOf("sound")] public string soundSelectName = "GuiButtonSelectedSound";
    [NameOf("sound")] public string soundNegativeName = "GuiButtonCantSelectSound";
    [NameOf("sound")] public string soundReadyName = "GuiPowerSpecialReady";

    private readonly TimeFrequency damageFeedbackCooldown = new();
    private AudioHandlerSoundGroup soundSelect = null!, soundNegative = null!, soundReady = null!;
    private HeroSquadBehaviour? heroSquad;
    private UnderAttackWarningScript? warning;
    private HealthBehaviour? health; // the next three belong to the hero
    private RespawnActionScript? respawn;
    private RecallActionScript? recall;

    public void SetHeroSquad(HeroSquadBehaviour heroSquad, HeroConfigurationData heroData)
    {
        Forget();
        this.heroSquad = heroSquad;
        var hero = heroSquad.GetHeroUnit()!;
        (health, respawn, recall) = (hero.Get<HealthBehaviour>()!, hero.Get<RespawnActionScript>(), hero.Get<RecallActionScript>());
        health.EventDamageReceived.Add(OnDamageReceived);
        health.EventDeath.Add(OnDeath);
        if (recall != null) recall.EventOnRecall.Add(OnHeroRecalled);
        if (respawn != null) respawn.EventRespawned.Add(OnHeroRespawned);
        if (respawn != null && respawnCooldown != null) respawnCooldown.SetAccumulator(respawn.GetCooldown());
        portraitAlive.Get<NamedImage>()!.Show(heroData.spriteAlive);
        portraitDead.Get<NamedImage>()!.Show(heroData.spriteDead); // also when it first appears
        if (warning == null && warningTemplate != null) warning = warningTemplate.Instantiate().Get<UnderAttackWarningScript>()!;
        if (warning != null) warning.SetHealth(health, heroData.spriteAlive);
        ShowAlive(health.IsAlive());
        ShowDeploy(heroSquad.inRecallState);
    }

    /// <summary>Called when the portrait is clicked.</summary>
    public void OnSelected()
    {
        if (heroSquad == null || !portraitButton.Interactable || !heroSquad.IsSelectable()) return;
        if (heroSquad.isSelected && !DebugStaticGeneralConfiguration.HeroPortraitAlwaysSelect) heroSquad.UnselectHero();
        else
        {
            heroSquad.SelectHero(justHighlight: false);
            var place = heroSquad.Transform.Position.ToVector2();
            if (!keepsView || !PlayersView.IsOnScreen(place)) PlayersView.CenterSelected(place);
        }
        soundSelect.Play(Transform);
        heroSquad.PlaySelectTauntSound();
    }

    public void DoDamageFeedback()
    {
        if (damageFeedbackCooldown.Update()) portraitAlive.Color = hitColor;
    }

    protected override void OnCreate()
    {
        soundSelect = new AudioHandlerSoundGroup(soundSelectName);
        soundNegative = new AudioHandlerSoundGroup(soundNegativeName);
        soundReady = new AudioHandlerSoundGroup(soundReadyName);
        portraitButton.Clicked.Add(OnSelected);
        selectedIndicator.SetActive(false);
        CreateDeploy();
    }

    /// <summary>Otherwise nothing else could be selected.</summary>
    protected override void OnDisable() => OnDeployCancel();

    protected override void OnDestroy()
    {
        Forget();
        if (_gameBackground != null) _gameBackground.EventSelectedGameObjectChanged.Remove(HandleSelectionChanged);
    }

    protected override void OnLateFrame()
    {
        portraitAlive.Color = Color.Lerp(portraitAlive.Color, Color.White, Math.Min(FadeSpeed * Time.Delta, 1));
        var isSelected = heroSquad != null && heroSquad.isSelected;
        if (selectedIndicator.ActiveSelf != isSelected) selectedIndicator.SetActive(isSelected);
    }

    private void ShowAlive(bool alive)
    {
        portraitAlive.Object.SetActive(alive);
        portraitDead.Object.SetActive(!alive);
        portraitButton.Interactable = alive;
        if (respawnCooldown != null) respawnCooldown.Object.SetActive(!alive && respawn != null);
    }

    private void OnDamageReceived(HealthBehaviour hero, DamageData damage)
    {
        if (damage.damage > 0) DoDamageFeedback();
    }

    private void OnDeath(HealthBehaviour hero) => ShowAlive(false);

    /// <summary>The unit may be used again later for someone else.</summary>
    private void Forget()
    {
        if (recall != null) recall.EventOnRecall.Remove(OnHeroRecalled);
        if (respawn != null) respawn.EventRespawned.Remove(OnHeroRespawned);
        if (health == null) return;
        health.EventDamageReceived.Remove(OnDamageReceived);
        health.EventDeath.Remove(OnDeath);
    }
}
