using System.Runtime.CompilerServices;

namespace Quellmarch.Settings;

/// <summary>Reads enum words, and writes blocks of settings as a chain of short calls. If a key is set twice, the later value is used.</summary>
public static class ConfigurationExtensionMethods
{
    /// <summary>
    /// Reads a word such as "Ground", or several words for an enum with flags: "Ally, Enemy". The value can also be a number set by
    /// code.
    /// </summary>
    public static T GetEnum<T>(this Configuration configuration, string name) where T : struct, Enum =>
        configuration.GetValueType(name) == ConfigurationValueType.String ? SettingsWord<T>.Read(name, configuration.GetString(name))
            : Unsafe.BitCast<int, T>(configuration.GetInt(name));

    /// <inheritdoc cref="GetEnum{T}(Configuration, string)"/>
    public static T GetEnum<T>(this Configuration configuration, string name, T defaultValue) where T : struct, Enum =>
        configuration.HasValue(name) ? configuration.GetEnum<T>(name) : defaultValue;

    public static Configuration b(this Configuration configuration, string name, bool value)
    {
        configuration.SetBool(name, value);
        return configuration;
    }

    public static Configuration i(this Configuration configuration, string name, int value)
    {
        configuration.SetInt(name, value);
        return configuration;
    }

    public static Configuration f(this Configuration configuration, string name, float value)
    {
        configuration.SetFloat(name, value);
        return configuration;
    }

    public static Configuration s(this Configuration configuration, string name, string? value)
    {
        configuration.SetString(name, value);
        return configuration;
    }

    public static Configuration dict(this Configuration configuration, string name, Configuration? value)
    {
        configuration.SetConfiguration(name, value);
        return configuration;
    }

    public static Configuration iarray(this Configuration configuration, string name, params int[] value)
    {
        configuration.SetIntArray(name, value);
        return configuration;
    }

    public static Configuration farray(this Configuration configuration, string name, params float[] value)
    {
        configuration.SetFloatArray(name, value);
        return configuration;
    }

    public static Configuration sarray(this Configuration configuration, string name, params string[] value)
    {
        configuration.SetStringArray(name, value);
        return configuration;
    }

    public static Configuration interval(this Configuration configuration, string name, float a, float b)
    {
        configuration.SetInterval(name, a, b);
        return configuration;
    }
}
