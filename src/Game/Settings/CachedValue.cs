namespace Quellmarch.Settings;

public enum StoredValueType
{
    Int = 0,
    Float = 1,
    Bool = 2,
}

/// <summary>A number or switch in the settings tree. It remembers its type and can be read as any of the three.</summary>
public sealed class CachedValue
{
    private int intValue;
    private float floatValue;
    private bool boolValue;
    private StoredValueType valueType;

    public CachedValue(int value) => SetInt(value);
    public CachedValue(float value) => SetFloat(value);
    public CachedValue(bool value) => SetBool(value);

    public void SetInt(int value) => (intValue, valueType) = (value, StoredValueType.Int);
    public void SetFloat(float value) => (floatValue, valueType) = (value, StoredValueType.Float);
    public void SetBool(bool value) => (boolValue, valueType) = (value, StoredValueType.Bool);

    public int GetInt() => valueType switch
    {
        StoredValueType.Int => intValue,
        StoredValueType.Float => (int)floatValue,
        _ => boolValue ? 1 : 0,
    };

    public float GetFloat() => valueType switch
    {
        StoredValueType.Int => intValue,
        StoredValueType.Float => floatValue,
        _ => boolValue ? 1 : 0,
    };

    public bool GetBool() => valueType switch
    {
        StoredValueType.Int => intValue > 0,
        StoredValueType.Float => floatValue > 0,
        _ => boolValue,
    };

    public ConfigurationValueType GetValueType() => valueType switch
    {
        StoredValueType.Int => ConfigurationValueType.Int,
        StoredValueType.Float => ConfigurationValueType.Float,
        _ => ConfigurationValueType.Bool,
    };

    internal CachedValue Copy() => (CachedValue)MemberwiseClone();
}
