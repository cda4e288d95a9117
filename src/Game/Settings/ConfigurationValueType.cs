namespace Quellmarch.Settings;

/// <summary>The types of values in the settings.</summary>
public enum ConfigurationValueType
{
    Int,
    Float,
    Bool,
    String,
    IntArray,
    FloatArray,
    StringArray,
    BoolArray,
    Interval,
    Configuration,
    Object,
}
