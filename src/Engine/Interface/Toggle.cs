namespace Quellmarch.Engine.Interface;

/// <summary>A switch that changes with a click. It shows the pictures of the interface's skin.</summary>
public sealed class Toggle : Component, IPointerClick
{
    [Authored] private bool isOn;

    /// <summary>The player has switched it.</summary>
    public Event<bool> Changed { get; } = new();

    public bool IsOn
    {
        get => isOn;
        set
        {
            isOn = value;
            Show();
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        IsOn = !isOn;
        Changed.Raise(isOn);
    }

    protected override void OnCreate() => Show();

    private void Show()
    {
        if (Get<Image>() is Image image) image.Sprite = Skin.Toggle(isOn);
    }
}
