using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.IO;
using Quellmarch.Engine.Content;

namespace Quellmarch.Foundation;

/// <summary>
/// Reads the texts of a language from its file, content/texts/Localization/strings-CODE.txt. If there is no file, there are no texts.
/// </summary>
public sealed class LocalizationProviderImpl : LocalizationProvider
{
    private readonly string localizationFolder = "Localization";
    private Dictionary<string, string> database = [];

    public LocalizationProviderImpl(Locale locale) => Load(locale);

    public string? GetLocalizedString(string key) => GetLocalizedString(key, null);

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetLocalizedString(string key, string? defaultValue) => database.GetValueOrDefault(key) ?? defaultValue;

    public string LocalizeString(string key) => GetLocalizedString(key, key);

    /// <summary>Adds the entries of a file if it exists. A later entry replaces an earlier one.</summary>
    internal static void LoadLocalizationFile(Dictionary<string, string> database, IEnumerable<TextAsset> resources, string fileName)
    {
        if (resources.FirstOrDefault(text => text.Name[(text.Name.LastIndexOf('/') + 1)..] == fileName) is not { } file) return;
        using var lines = new StringReader(file.Text);
        while (lines.ReadLine() is { } line)
            if (StringsFile.ReadLine(line) is var (key, text)) database[key] = text;
    }

    private void Load(Locale locale)
    {
        var clock = Stopwatch.StartNew();
        var loaded = new Dictionary<string, string>();
        LoadLocalizationFile(loaded, Assets.LoadTexts(localizationFolder), $"strings-{locale.GetLanguageCode()}");
        database = loaded;
        Log.Info(string.Create(CultureInfo.InvariantCulture,
            $"Finished loading localizable strings - Loaded {database.Count} entries in {(float)clock.Elapsed.TotalSeconds}s"));
    }
}
