namespace Quellmarch.Toolbox;

/// <summary>Left Shift and a number key switch to the language at this position in the list. After 0 come the keys Q to T.</summary>
public sealed class LocalizedUILanguageSelector : Component
{
    private static readonly Key[] keys =
    [
        Key.Alpha1, Key.Alpha2, Key.Alpha3, Key.Alpha4, Key.Alpha5, Key.Alpha6, Key.Alpha7, Key.Alpha8, Key.Alpha9, Key.Alpha0,
        Key.Q, Key.W, Key.E, Key.R, Key.T,
    ];

    public LanguagesConfigurationDataAsset languages = null!;

    protected override void OnFrame()
    {
        if (!Input.Held(Key.LeftShift)) return;
        var count = Math.Min(keys.Length, languages.languageSelectionItems.Length);
        for (var i = 0; i < count; i++)
        {
            if (!Input.Released(keys[i])) continue;
            Localization.SwitchLanguage(languages.languageSelectionItems[i].id);
            return;
        }
    }
}
