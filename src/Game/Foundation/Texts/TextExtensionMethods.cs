using Quellmarch.Engine.Interface;

namespace Quellmarch.Foundation;

/// <summary>Sets the texts of labels that may be localized.</summary>
public static class TextExtensionMethods
{
    /// <summary>Shows a text that stays the same when the language changes.</summary>
    public static void SetLocalizedText(this Label label, string text)
    {
        var localized = label.Get<LocalizedUITextScript>();
        if (localized != null) localized.SetText(text);
        else label.Text = text;
    }

    /// <summary>Does nothing if the label isn't localized.</summary>
    public static void SetLocalizedKey(this Label label, string key)
    {
        var localized = label.Get<LocalizedUITextScript>();
        if (localized != null) localized.SetLocalizedKey(key);
    }
}
