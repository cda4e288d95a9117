namespace Quellmarch.Engine.Interface;

/// <summary>The names of the widgets' pictures.</summary>
public static class SkinNames
{
    public const string Panel = "kit_panel";
    public const string TitledPanel = "kit_panel_titled";
    public const string Well = "kit_well";
    public const string Groove = "kit_groove";
    public const string Shade = "kit_shade";
    public const string ScrollThumb = "kit_scroll_thumb";
    public const string Knob = "kit_knob";

    public static string Toggle(bool isOn) => isOn ? "kit_toggle_on" : "kit_toggle_off";

    public static string Bar(Tone tone) => $"kit_bar_{tone}".ToLowerInvariant();

    /// <summary>Widgets that can't be used are gray, whatever their tone.</summary>
    public static string Button(Tone tone, WidgetState state) => "kit_button_" + Look(tone, state);

    public static string Disc(Tone tone, WidgetState state) => "kit_disc_" + Look(tone, state);

    private static string Look(Tone tone, WidgetState state) => (state switch
    {
        WidgetState.Normal => $"{tone}",
        WidgetState.Disabled => $"{Tone.Grey}",
        _ => $"{tone}_{state}"
    }).ToLowerInvariant();
}
