namespace Quellmarch.Settings;

/// <summary>Rejects every change.</summary>
public abstract class ReadOnlyConfiguration
{
    public void SetValue<T>(string key, T o) => throw ReadOnly(key);
    public void SetConfiguration(string key, Configuration? configuration) => throw ReadOnly(key);
    public void SetConfiguration(string key, string baseConfigurationKey, Configuration? overrides) => throw ReadOnly(key);
    public void SetBool(string key, bool b) => throw ReadOnly(key);
    public void SetInt(string key, int i) => throw ReadOnly(key);
    public void SetFloat(string key, float f) => throw ReadOnly(key);
    public void SetString(string key, string? s) => throw ReadOnly(key);
    public void SetIntArray(string key, int[]? array) => throw ReadOnly(key);
    public void SetFloatArray(string key, float[]? array) => throw ReadOnly(key);
    public void SetStringArray(string key, string[]? array) => throw ReadOnly(key);
    public void SetInterval(string key, float a, float b) => throw ReadOnly(key);

    private static NotImplementedException ReadOnly(string key) => new($"\"{key}\" can't be set: settings read from a document don't change");
}
