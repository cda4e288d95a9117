using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>The root of all that lies over a battle. It hides and shows its elements together.</summary>
public class GameHudScript : Component, HideableView
{
    [NameOf("sound")] public string hudInSoundName = "";
    [NameOf("sound")] public string hudOutSoundName = "";

    [Authored] private bool isHidden;

    private readonly List<HideableView> hideables = [];
    private AudioHandlerSoundGroup hudInSound = null!, hudOutSound = null!; // from its creation on

    /// <summary>After every show, also of one that was shown.</summary>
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

    /// <summary>Only an animated one is heard.</summary>
    public void Hide(bool animate)
    {
        Hide(animate ? Utils.HUD_HIDE_DURATION : 0);
        if (animate) hudOutSound.Play();
    }

    /// <summary>Takes an object into the HUD. It stays as it is until the next show or hide.</summary>
    public void AddElement(SceneObject element)
    {
        element.Transform.SetParent(Transform, keepWorld: false);
        var hideable = element.Get<HideableView>();
        if (Exists(hideable)) hideables.Add(hideable);
    }

    /// <summary>Also one that is switched off.</summary>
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
        if (isHidden) Hide(false);
    }
}
