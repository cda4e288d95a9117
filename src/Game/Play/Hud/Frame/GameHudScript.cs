using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>The root of the HUD. It hides and shows all elements together.</summary>
public sealed class GameHudScript : Component, HideableView
{
    [NameOf("sound")] public string hudInSoundName = "";
    [NameOf("sound")] public string hudOutSoundName = "";

    [Authored] private bool isHidden;

    private readonly List<HideableView> hideables = [];
    private AudioHandlerSoundGroup hudInSound = null!, hudOutSound = null!;

    /// <summary>Raised each time the HUD is shown, even if it was visible before.</summary>
    public Event<GameHudScript> EventShow { get; } = new();

    public Event<GameHudScript> EventHide { get; } = new();

    public bool IsHidden => isHidden;

    public void Show()
    {
        for (var i = 0; i < hideables.Count; i++)
            if (Exists(hideables[i])) hideables[i].Show();
        isHidden = false;
        hudInSound.Play();
        EventShow.Raise(this);
    }

    public void Hide(float time)
    {
        for (var i = 0; i < hideables.Count; i++)
            if (Exists(hideables[i])) hideables[i].Hide(time);
        isHidden = true;
        EventHide.Raise(this);
    }

    /// <summary>There is only a sound if it is animated.</summary>
    public void Hide(bool animate)
    {
        Hide(animate ? Utils.HUD_HIDE_DURATION : 0);
        if (animate) hudOutSound.Play();
    }

    /// <summary>Adds an object to the HUD. Its visibility doesn't change until the HUD is next shown or hidden.</summary>
    public void AddElement(SceneObject element)
    {
        element.Transform.SetParent(Transform, keepWorld: false);
        var hideable = element.Get<HideableView>();
        if (Exists(hideable)) hideables.Add(hideable);
    }

    /// <summary>Also finds a panel that is switched off.</summary>
    public HeroPortrait? GetHeroPortrait() => GetInChildren<HeroPortrait>(includeInactive: true);

    protected override void OnCreate()
    {
        hudInSound = new AudioHandlerSoundGroup(hudInSoundName);
        hudOutSound = new AudioHandlerSoundGroup(hudOutSoundName);
    }

    protected override void OnStart()
    {
        Object.GetAllInChildren(hideables, includeInactive: true);
        hideables.Remove(this);
        if (isHidden) Hide(animate: false);
    }
}
