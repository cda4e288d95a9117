using Quellmarch.Engine.Interface;

namespace Quellmarch.Foundation;

/// <summary>Writes on labels that may follow the language.</summary>
public static class TextExtensionMethods
{
    /// <summary>Shows a text that stays when the language changes.</summary>
    public static void SetLocalizedText(this Label label, string text)
    {
        var localized = label.Get<LocalizedUITextScript>();
        if (localized != null) localized.SetText(text);
        else label.Text = text;
    }

    /// <summary>Does nothing for a label that doesn't follow the language.</summary>
    public static void SetLocalizedKey(this Label label, string key)
    {
        var localized = label.Get<LocalizedUITextScript>();
        if (localized != null) localized.SetLocalizedKey(key);
    }
}
