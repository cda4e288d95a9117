
namespace Quellmarch.Windows;

/// <summary>A small panel that explains something on the screen. The next tap elsewhere closes it.</summary>
public class TooltipScript : Component
{
    public LocalizedUITextScript? titleText, requirementText, extraText;
    public LocalizedUITextScript descriptionText = null!;

    private float ttl = -1;

    public bool IsShowing { get; private set; }

    public virtual void SetPosition(Vector3 position) => Transform.Position = position.RoundCoordinates();

    public virtual void Show(TooltipData data)
    {
        if (titleText != null) titleText.SetText(data.title ?? "");
        descriptionText.SetText(data.description ?? "");
        ShowLine(extraText, data.extra);
        ShowLine(requirementText, data.requirement);
        TooltipUtils.ShowAnimation(Object);
        (ttl, IsShowing) = (data.ttl, true);
    }

    /// <summary>A tap on the explained object doesn't close the tooltip, because the click would open it again.</summary>
    public void Explain(SceneObject? explained)
    {
        if (GetInChildren<TooltipTapScript>(includeInactive: true) is TooltipTapScript tap) tap.explained = explained;
    }

    public void Hide()
    {
        ttl = -1;
        if (!IsShowing) return;
        IsShowing = false;
        TooltipUtils.HideAnimation(Object);
    }

    protected override void OnCreate()
    {
        if (GetInChildren<TooltipTapScript>(includeInactive: true) is TooltipTapScript tap) tap.OnTapEvent.Add(Hide);
    }

    protected override void OnPhysicsStep()
    {
        if (ttl <= 0) return;
        ttl -= Time.Delta;
        if (ttl < 0) Hide();
    }

    private static void ShowLine(LocalizedUITextScript? line, string? text)
    {
        if (line == null) return;
        line.Object.SetActive(!string.IsNullOrEmpty(text));
        if (!string.IsNullOrEmpty(text)) line.SetText(text);
    }
}
