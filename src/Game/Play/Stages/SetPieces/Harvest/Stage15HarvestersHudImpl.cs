using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Shows on the HUD how many harvesters are home, and how many have to be. It lights up each time one gets home.</summary>
public sealed class Stage15HarvestersHudImpl : Component
{
    public Label text = null!;

    /// <summary>The format for both numbers.</summary>
    public string format = "{0}/{1}";

    [Authored] private HudAnimationScript? _hudAnimation;
    [Authored] private StateAnimator? _animator;
    [Authored, StateOf(nameof(_animator))] private string _highlightTrigger = "Highlight";

    private int _current = -1, _total = -1; // negative, so that the first count is always new

    /// <summary>Creates the counter below everything else on the HUD. Null if there is no HUD or no template.</summary>
    public static Stage15HarvestersHudImpl? Create(Template? template)
    {
        if (template == null || UniqueGameObjects.GetGameHud() is not { } hud) return null;
        var counter = template.Instantiate();
        hud.AddElement(counter);
        counter.Transform.SiblingIndex = 0;
        var view = counter.Get<Stage15HarvestersHudImpl>()!;
        view.Hide(animate: false);
        view.Show();
        return view;
    }

    public void UpdateCount(int current, int total)
    {
        if (current == _current && total == _total) return;
        (_current, _total) = (current, total);
        text.SetLocalizedText(string.Format(null, format, current, total));
        if (_animator != null) _animator.Play(_highlightTrigger, 0);
    }

    public void Show()
    {
        if (_hudAnimation != null) _hudAnimation.Show();
    }

    public void Hide(bool animate)
    {
        if (_hudAnimation != null) _hudAnimation.Hide(animate);
    }
}
