using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Foundation;

/// <summary>Shows the text of a key on the label of its object, in the current language and with a font that has its letters.</summary>
[Requires(typeof(Label))]
public sealed class LocalizedUITextScript : Component, LocalizationObserver
{
    private const float NoSize = -1;

    /// <summary>Empty if the label has a text of its own that is the same in all languages.</summary>
    [NameOf("text")] public string localizedKey = "";

    /// <summary>The id of the font resource. If there is a delegate, it is used instead.</summary>
    [NameOf("font")] public string textDataResourceId = "";
    public DelegateResourceAssetBase? textResourceDelegate;

    public OverrideCase overrideCase;

    private Resource<LocalizedTextData>? fontResource;
    private float previousFontSize = NoSize; // the label's own size, while a language overrides it
    private LocalizationMonitor? localizationMonitor;

    public enum OverrideCase
    {
        None,
        UpperCase,
        LowerCase,
    }

    public Label GetText() => Get<Label>()!;

    public void SetLocalizedKey(string key)
    {
        localizedKey = key;
        RefreshText();
    }

    /// <summary>Shows a text that stays the same when the language changes.</summary>
    public void SetText(string text)
    {
        GetText().Text = text;
        SetLocalizedKey("");
    }

    /// <summary>Only affects the current text; the next refresh restores the normal case.</summary>
    public void ToUpperCase() => GetText().Text = GetText().Text.ToUpperInvariant();

    public void OnLocalizationChanged() => RefreshText();

    public void RefreshText()
    {
        var label = GetText();
        if (!string.IsNullOrEmpty(localizedKey)) label.Text = Localization.GetLocalizedString(localizedKey);
        if (overrideCase == OverrideCase.LowerCase) label.Text = label.Text.ToLowerInvariant();
        if (overrideCase == OverrideCase.UpperCase) label.Text = label.Text.ToUpperInvariant();

        fontResource ??= textResourceDelegate == null
            ? ResourcesManagerProvider.GetResourcesManager().GetResource<LocalizedTextData>(textDataResourceId)
            : textResourceDelegate.Get<LocalizedTextData>();
        if (fontResource != null) TakeFont(label, fontResource.Get());
    }

    protected override void OnStart()
    {
        localizationMonitor = LocalizationMonitor.Instance;
        localizationMonitor.Register(this);
        RefreshText();
    }

    protected override void OnDestroy()
    {
        if (localizationMonitor != null) localizationMonitor.Unregister(this);
    }

    private void TakeFont(Label label, LocalizedTextData data)
    {
        label.Style.Font = data.font;
        if (data.overrideFontSize)
        {
            if (previousFontSize == NoSize) previousFontSize = label.Style.Size;
            label.Style.Size = data.fontSize;
        }
        else if (previousFontSize != NoSize)
        {
            label.Style.Size = previousFontSize;
            previousFontSize = NoSize;
        }
    }
}
