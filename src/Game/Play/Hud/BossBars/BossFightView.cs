using System.Runtime.InteropServices;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>The panel with a boss's health.</summary>
public abstract class BossFightView : Component
{
    private static readonly List<BossFightView> all = [];

    /// <summary>The share of the remaining change that a bar makes in a second.</summary>
    public float tweenSpeed = 6;
    public float minHealthFactor;
    public float maxHealthFactor = 1;

    /// <summary>Those that are active. Signs read them in every frame, so going through them allocates nothing.</summary>
    public static ReadOnlySpan<BossFightView> All => CollectionsMarshal.AsSpan(all);

    /// <summary>Whose health it shows.</summary>
    public HealthBehaviour? Boss { get; private set; }

    public bool IsFighting => Boss is { Exists: true } boss && boss.IsAlive() && Object.ActiveInScene;

    /// <summary>Shows the panel. Without a HUD there is none.</summary>
    public static BossFightView? Open(Template template, HealthBehaviour boss)
    {
        if (UniqueGameObjects.GetGameHud() is not { } hud) return null;
        var view = template.Instantiate().Get<BossFightView>()!;
        hud.AddElement(view.Object);
        view.SetBoss(boss);
        return view;
    }

    public void SetBoss(HealthBehaviour boss)
    {
        Boss = boss;
        var faded = new List<FadesOverUnitsScript>();
        Object.GetAllInChildren(faded, includeInactive: true);
        foreach (var part in faded) part.boss = boss;
    }

    /// <summary>From 0 to 1.</summary>
    public abstract void SetCurrentHealth(float health);

    public void Show()
    {
        GetInChildren<HideableView>()?.Show();
    }

    public void Hide()
    {
        GetInChildren<HideableView>()?.Hide(animate: true);
    }

    /// <summary>Slides out for good. Otherwise the panel would come back with the rest of the HUD.</summary>
    public void Close()
    {
        Hide();
        SetHudAnimationEnabled(false);
        Work.Call(this, Utils.HUD_HIDE_DURATION, Object.Destroy, unscaled: true);
    }

    /// <summary>When off, the panel doesn't change while the rest of the HUD is hidden and shown.</summary>
    public void SetHudAnimationEnabled(bool enabled)
    {
        Get<HudAnimationScript>()?.AnimationEnabled = enabled;
    }

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);

    protected BossHealthBar CreateBar(Image image) => new(image) { MinFactor = minHealthFactor, MaxFactor = maxHealthFactor };
}
