using System.Diagnostics.CodeAnalysis;

namespace Quellmarch.Settings;

/// <summary>A block of settings in memory that can be changed.</summary>
public sealed class ConfigurationDictionaryImpl : Configuration
{
    private readonly OrderedDictionary<string, object?> dict;
    private string? place; // its path in a table; null for blocks made by code

    public ConfigurationDictionaryImpl() => dict = [];

    private ConfigurationDictionaryImpl(int capacity) => dict = new(capacity);

    public bool HasValue(string name) => dict.ContainsKey(name);

    public ConfigurationValueType GetValueType(string name) => Require(name, "Couldnt find key ", " for configuration") switch
    {
        CachedValue cell => cell.GetValueType(),
        string => ConfigurationValueType.String,
        int[] => ConfigurationValueType.IntArray,
        float[] => ConfigurationValueType.FloatArray,
        string[] => ConfigurationValueType.StringArray,
        bool[] => ConfigurationValueType.BoolArray,
        Interval => ConfigurationValueType.Interval,
        Configuration => ConfigurationValueType.Configuration,
        _ => ConfigurationValueType.Object,
    };

    /// <summary>The value if it has the requested type, null if it has a different one, or the default if the key is missing.</summary>
    public T? GetValue<T>(string name, T? defaultValue) => !TryRead(name, out var value) ? defaultValue : value is T typed ? typed : default;

    public int GetInt(string name, int defaultValue) => HasValue(name) ? GetInt(name) : defaultValue;
    public int GetInt(string name) => Cell(name, Require(name, "Couldnt find key ", " for Int in configuration")).GetInt();
    public float GetFloat(string name, float defaultValue) => HasValue(name) ? GetFloat(name) : defaultValue;
    public float GetFloat(string name) => Cell(name, RequireFloat(name)).GetFloat();
    public bool GetBool(string name, bool defaultValue) =>
        TryRead(name, out var value) ? Cell(name, value).GetBool() : defaultValue;

    public string GetString(string name) => (RequireString(name) as string)!;
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public string? GetString(string name, string? defaultValue) => GetValue(name, defaultValue)!;

    public int GetIntFromArray(string name, int index)
    {
        var value = Require(name, "Couldn't find key ", " for Int in configuration");
        return AsList<int>(value) is { } list ? list.GetItemOrLast(index) : Cell(name, value).GetInt();
    }

    public float GetFloatFromArray(string name, int index)
    {
        var value = RequireFloat(name);
        return AsList<float>(value) is { } list ? list.GetItemOrLast(index) : Cell(name, value).GetFloat();
    }

    public string GetStringFromArray(string name, int index)
    {
        var value = RequireString(name);
        return (AsList<string>(value) is { } list ? list.GetItemOrLast(index) : value as string)!;
    }

    public int GetItemsCount<T>(string name) =>
        AsList<T>(Require(name, "Couldn't find key ", " in configuration"))?.Length ?? 1;

    public int GetIntArray(string name, int[] array) => CopyList(name, array);
    public int GetFloatArray(string name, float[] array) => CopyList(name, array);
    public int GetStringArray(string name, string[] array) => CopyList(name, array);
    public int GetBoolArray(string name, bool[] array) => CopyList(name, array);

    public Interval GetInterval(string key) =>
        (Require(key, "Couldn't find key ", " in configuration when getting an Interval value.") as Interval)!;
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public Interval? GetInterval(string key, Interval? defaultValue) => GetValue(key, defaultValue)!;

    public Configuration GetConfiguration(string key) =>
        (Require(key, "Couldn't find key ", " in configuration when getting a configuration.") as Configuration)!;
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public Configuration? GetConfiguration(string key, Configuration? defaultValue) => GetValue(key, defaultValue)!;
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public Configuration? GetConfigurationFromPath(string path, Configuration? defaultValue) =>
        ConfigurationPath.Walk(this, path, defaultValue);

    public void SetValue<T>(string key, T o)
    {
        var dot = key.IndexOf('.');
        if (dot < 0)
        {
            dict[key] = ToStored(key, o);
            return;
        }

        var first = key[..dot];
        if (!dict.TryGetValue(first, out var child))
            dict[first] = child = new ConfigurationDictionaryImpl();
        if (child is not ConfigurationDictionaryImpl block) throw new InvalidCastException($"Can't set \"{key}\": \"{first}\" is no block of settings");
        block.SetValue(key[(dot + 1)..], o);
    }

    public void SetConfiguration(string key, Configuration? configuration) => dict[key] = configuration;
    public void SetConfiguration(string key, string baseConfigurationKey, Configuration? overrides) =>
        dict[key] = CloneConfiguration(GetConfiguration(baseConfigurationKey), overrides);
    public void SetBool(string key, bool b) => dict[key] = new CachedValue(b);
    public void SetInt(string key, int i) => dict[key] = new CachedValue(i);
    public void SetFloat(string key, float f) => dict[key] = new CachedValue(f);
    public void SetString(string key, string? s) => dict[key] = s;
    public void SetIntArray(string key, int[]? array) => dict[key] = array;
    public void SetFloatArray(string key, float[]? array) => dict[key] = array;
    public void SetStringArray(string key, string[]? array) => dict[key] = array;
    public void SetBoolArray(string key, bool[]? array) => dict[key] = array;
    public void SetInterval(string key, float a, float b) => dict[key] = new Interval(a, b);

    public IReadOnlyCollection<string> GetKeys() => dict.Keys;
    IReadOnlyCollection<string>? Configuration.GetKeys() => dict.Keys;

    /// <summary>
    /// Returns a new block with the content of the base. The overrides replace values with the same key and add new ones at the end.
    /// Blocks that exist in both are merged in the same way.
    /// </summary>
    public static Configuration CloneConfiguration(Configuration configuration, Configuration? overrides)
    {
        var clone = new ConfigurationDictionaryImpl();
        if (configuration is ConfigurationDictionaryImpl original) clone.place = original.place;
        foreach (var key in configuration.GetKeys() ?? [])
        {
            var type = configuration.GetValueType(key);
            if (type == ConfigurationValueType.Configuration)
                clone.SetConfiguration(key, CloneConfiguration(configuration.GetConfiguration(key), overrides?.GetConfiguration(key, null)));
            else
                SetConfigurationValue(clone, key, type, overrides != null && overrides.HasValue(key) ? overrides : configuration);
        }
        AddMissingValuesToConfiguration(clone, configuration, overrides);
        return clone;
    }

    /// <summary>Adds everything that only the overrides have.</summary>
    public static void AddMissingValuesToConfiguration(Configuration newConfig, Configuration configuration, Configuration? overrides)
    {
        foreach (var key in overrides?.GetKeys() ?? [])
        {
            if (configuration.GetConfiguration(key, null) != null) continue; // already merged; a single value can't replace a block
            var type = overrides!.GetValueType(key);
            if (type == ConfigurationValueType.Configuration)
                newConfig.SetConfiguration(key, overrides.GetConfiguration(key));
            else
                SetConfigurationValue(newConfig, key, type, overrides);
        }
    }

    /// <summary>Copies one value from <paramref name="cfg"/>, reading it as this type.</summary>
    public static void SetConfigurationValue(Configuration newConfig, string name, ConfigurationValueType type, Configuration cfg)
    {
        switch (type)
        {
            case ConfigurationValueType.Float: newConfig.SetFloat(name, cfg.GetFloat(name)); break;
            case ConfigurationValueType.Int: newConfig.SetInt(name, cfg.GetInt(name)); break;
            case ConfigurationValueType.Bool: newConfig.SetBool(name, cfg.GetBool(name, false)); break;
            case ConfigurationValueType.String: newConfig.SetString(name, cfg.GetString(name)); break;
            case ConfigurationValueType.IntArray: newConfig.SetIntArray(name, ReadList<int>(cfg, name, cfg.GetIntArray)); break;
            case ConfigurationValueType.FloatArray: newConfig.SetFloatArray(name, ReadList<float>(cfg, name, cfg.GetFloatArray)); break;
            case ConfigurationValueType.StringArray: newConfig.SetStringArray(name, ReadList<string>(cfg, name, cfg.GetStringArray)); break;
            case ConfigurationValueType.BoolArray: newConfig.SetValue(name, ReadList<bool>(cfg, name, cfg.GetBoolArray)); break;
            case ConfigurationValueType.Interval:
                var interval = cfg.GetInterval(name);
                newConfig.SetInterval(name, interval.a, interval.b);
                break;
        }
    }

    internal void Remove(string key) => dict.Remove(key);

    /// <summary>Tells all blocks where they are in their table.</summary>
    internal void Locate(string? place = null)
    {
        this.place = place;
        foreach (var (key, value) in dict)
            if (value is ConfigurationDictionaryImpl block) block.Locate(place == null ? key : $"{place}.{key}");
    }

    /// <summary>An independent copy of the whole block, made in a single pass over the internal storage.</summary>
    internal ConfigurationDictionaryImpl Copy()
    {
        var copy = new ConfigurationDictionaryImpl(dict.Count) { place = place };
        foreach (var (key, value) in dict)
            copy.dict.Add(key, value switch
            {
                CachedValue cell => cell.Copy(),
                ConfigurationDictionaryImpl block => block.Copy(),
                Array list => list.Clone(),
                Interval interval => new Interval(interval.a, interval.b),
                _ => value,
            });
        return copy;
    }

    private static T[] ReadList<T>(Configuration cfg, string name, Func<string, T[], int> read)
    {
        var list = new T[cfg.GetItemsCount<T>(name)];
        return read(name, list) == list.Length ? list : [];
    }

    private static object? ToStored<T>(string key, T o) => o switch
    {
        null => null,
        int i => new CachedValue(i),
        float f => new CachedValue(f),
        bool b => new CachedValue(b),
        double d => new CachedValue((float)d),
        Enum or long or uint or ulong or short or ushort or byte or sbyte => new CachedValue(Convert.ToInt32(o)),
        string or int[] or float[] or string[] or bool[] or Interval or Configuration => o,
        _ => throw new ArgumentException($"Settings can't hold the {o.GetType().Name} given for \"{key}\""),
    };

    private int CopyList<T>(string name, T[] array)
    {
        if (!TryRead(name, out var value)) return 0;
        var list = AsList<T>(value) ??
            throw new InvalidCastException($"\"{name}\" holds {GetValueType(name)}, not a list of {typeof(T).Name}");
        list.CopyTo(array, 0);
        return list.Length;
    }

    /// <summary>An empty list can be used as a list of any type, because [ ] doesn't specify one.</summary>
    private static T[]? AsList<T>(object? value) => value as T[] ?? (value is Array { Length: 0 } ? [] : null);

    private CachedValue Cell(string name, object? value) =>
        value as CachedValue ?? throw new InvalidCastException($"\"{name}\" holds {GetValueType(name)}, not a number or switch");

    private object? RequireFloat(string name) => Require(name, "Couldn't find key ", " for Float in configuration");
    private object? RequireString(string name) => Require(name, "Couldn't find key ", " for String in configuration");

    private object? Require(string name, string before, string after) =>
        TryRead(name, out var value) ? value : throw new KeyNotFoundException(before + name + after);

    private bool TryRead(string name, out object? value)
    {
        if (place != null && SettingsTable.Read.Count > 0) SettingsTable.Read.Raise(place, name);
        return dict.TryGetValue(name, out value);
    }
}
