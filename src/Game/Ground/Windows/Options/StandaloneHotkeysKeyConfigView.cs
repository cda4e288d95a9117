using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>An action and its key. After a click, the row waits for a new key; Escape or a mouse button keeps the old one.</summary>
public sealed class StandaloneHotkeysKeyConfigView : Component
{
    public LocalizedUITextScript labelText = null!, keyText = null!;

    /// <summary>Blinks while the row waits.</summary>
    public Image hightlight = null!;

    public Color errorTextColor = Color.FromHex(0xff6a52);
    public Color defaultTextColor = Color.White;

    private const float EditionTweenLoopTime = 0.35f;

    private StandaloneHotkeysConfigurationData configuration = null!; // both are set in Configure
    private HotkeyMapConfiguration keyConfig = null!;
    private EscapeTaker escape = null!;
    private int tweenId = -1;

    public Event<HotkeyMapConfiguration> EventOnStartEditing { get; } = new();

    /// <summary>Passes the new key, or none if the old one stays.</summary>
    public Event<(HotkeyMapConfiguration Entry, Key Key)> EventOnEndEditing { get; } = new();

    public HotkeyMapConfiguration Entry => keyConfig;

    public bool IsEditing { get; private set; }

    public void Configure(HotkeyMapConfiguration entry, StandaloneHotkeysConfigurationData map)
    {
        (keyConfig, configuration) = (entry, map);
        Get<Button>()!.Interactable = !entry.readOnly;
        UpdateView();
    }

    public void UpdateView()
    {
        labelText.SetLocalizedKey(keyConfig.actionLocalizationKey);
        labelText.GetText().Color = keyConfig.mappedKey.Length == 0 ? errorTextColor : defaultTextColor;
        var control = keyConfig.mappedControlKey.Length == 0 ? "" : keyConfig.MappedControlKeyName + " + ";
        keyText.SetText(control + keyConfig.MappedKeyName);
    }

    public void LeaveEditMode()
    {
        if (!IsEditing) return;
        IsEditing = escape.Enabled = false;
        Work.Cancel(tweenId);
        hightlight.Object.SetActive(false);
        keyText.Object.SetActive(true);
    }

    protected override void OnCreate()
    {
        escape = Object.Add<EscapeTaker>();
        escape.Enabled = false;
        escape.Taken.Add(() => EndEditing(Key.None));
        hightlight.Object.SetActive(false);
        Get<Button>()!.Clicked.Add(OnClick);
    }

    protected override void OnDisable() => LeaveEditMode();

    protected override void OnFrame()
    {
        if (!IsEditing || Input.PressedKeys.Count == 0) return;
        var key = Input.PressedKeys[0];
        EndEditing(key is Key.Escape or >= Key.Mouse0 and <= Key.Mouse6 || configuration.IsReservedKey(key) ? Key.None : key);
    }

    private void OnClick()
    {
        if (IsEditing || keyConfig.readOnly) return;
        IsEditing = escape.Enabled = true; // otherwise the Escape that ends this would also close the window
        keyText.Object.SetActive(false);
        hightlight.Object.SetActive(true);
        tweenId = Tween.Alpha(hightlight.Object, 1, EditionTweenLoopTime).From(0).PingPong().Unscaled();
        EventOnStartEditing.Raise(keyConfig);
    }

    private void EndEditing(Key key)
    {
        LeaveEditMode();
        EventOnEndEditing.Raise((keyConfig, key));
    }
}
