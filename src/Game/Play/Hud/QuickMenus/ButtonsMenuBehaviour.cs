namespace Quellmarch.Hud;

/// <summary>A menu that creates a button for each action. Only one of its buttons can be waiting for its second press.</summary>
public abstract class ButtonsMenuBehaviour : ScreenMenuBehaviour
{
    protected const float ButtonDepth = -1; // in front of everything below the buttons

    private const float ShowSeconds = 0.12f;
    private const float HideSeconds = 0.05f;

    /// <summary>For actions without a button of their own.</summary>
    public Template buttonTemplate = null!;

    protected readonly List<MenuButtonBehaviour> buttons = [];

    private MenuButtonBehaviour? selectedButton;
    private bool isShowing;

    /// <summary>Raised whenever it opens, including when it leaves one object for another without closing in between.</summary>
    public Event EventOpen { get; } = new();

    /// <summary>The scale when it starts to open and when it has closed.</summary>
    protected static Vector3 ClosedScale { get; } = new(0.6f, 0.6f, 1);

    public override bool IsShowing() => isShowing;

    public override void ShowQuickMenu() => ShowQuickMenu(ShowSeconds);

    public override void HideQuickMenu() => Close(ClosedScale, HideSeconds);

    public override void ButtonSelected(MenuButtonBehaviour? button)
    {
        if (selectedButton != null && button != null) selectedButton.Unselect();
        selectedButton = button;
    }

    public override void ButtonUnselect(MenuButtonBehaviour button)
    {
        if (button == selectedButton) CleanSelectedButton();
    }

    public override bool ForgetFirstPress()
    {
        if (selectedButton == null) return false;
        CleanSelectedButton();
        return true;
    }

    public void CleanSelectedButton()
    {
        if (selectedButton != null) selectedButton.Unselect();
        selectedButton = null;
    }

    public override void SetButtonHighlighted(int index, bool highlighted) => buttons[index].SetHighlighted(highlighted);

    public override void ShowButtonAsNew(int index, bool isNew) => buttons[index].ShowAsNew(isNew);

    protected MenuButtonBehaviour MakeButton(Template template, QuickMenuActionBehaviour action)
    {
        var button = template.Instantiate().Get<MenuButtonBehaviour>()!;
        button.SetAction(action);
        button.quickMenu = this;
        button.Transform.SetParent(Transform, keepWorld: false);
        buttons.Add(button);
        return button;
    }

    /// <summary>Opens the menu, whatever it was doing.</summary>
    protected void Open(Vector3 scale)
    {
        Work.Cancel(Object);
        isShowing = true;
        Object.SetActive(true);
        Transform.LocalScale = scale;
        foreach (var button in buttons) button.Enabled = true;
        EventOpen.Raise();
    }

    protected void Close(Vector3 scale, float seconds)
    {
        Work.Cancel(Object);
        isShowing = false;
        CleanSelectedButton();
        foreach (var button in buttons) button.Enabled = false;
        Tween.Scale(Object, scale, seconds).OnComplete(HideFinished);
    }

    protected virtual void HideFinished() => Object.SetActive(false);
}
