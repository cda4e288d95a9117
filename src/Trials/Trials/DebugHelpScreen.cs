using Quellmarch.Engine.Interface;

namespace Quellmarch.Developer;

/// <summary>Lines of help over a scene, which can be shown and hidden with two buttons.</summary>
internal sealed class DebugHelpScreen : Component
{
    /// <summary>Has a <see cref="Label"/>.</summary>
    public Template helpTextTemplate = null!;
    public RectTransform textsParent = null!;
    public Button closeButton = null!, openButton = null!;
    public CanvasGroup containerCanvasGroup = null!;

    public void SetOpen(bool open)
    {
        containerCanvasGroup.Alpha = open ? 1 : 0;
        (containerCanvasGroup.Interactable, containerCanvasGroup.BlocksPointer) = (open, open);
    }

    public void Move(Vector2 by)
    {
        foreach (var part in (Component[])[containerCanvasGroup, openButton]) part.Get<RectTransform>()!.AnchoredPosition += by;
    }

    /// <summary>Replaces the previous lines.</summary>
    public void UpdateHelp(string[] lines)
    {
        var texts = textsParent.Transform;
        for (var i = texts.ChildCount - 1; i >= 0; i--)
            if (texts.Child(i).Object.ActiveSelf) texts.Child(i).Object.Destroy();
        foreach (var line in lines)
        {
            var text = helpTextTemplate.Instantiate(textsParent.Object);
            text.SetActive(true);
            text.Get<Label>()!.Text = line;
        }
    }

    protected override void OnStart()
    {
        closeButton.Clicked.Add(() => SetOpen(false));
        openButton.Clicked.Add(() => SetOpen(true));
    }
}
