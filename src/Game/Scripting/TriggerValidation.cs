using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Hears of each setting of a trigger whether it is as it must be.</summary>
public interface TriggerValidationContext
{
    void Validated(string name, bool valid);
}

/// <summary>A part of a trigger that can check itself.</summary>
public interface TriggerValidable : IEngineObject
{
    void Validate(TriggerValidationContext context);
}

/// <summary>A field of a trigger that has to be set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class TriggerRequiredParameterAttribute : Attribute;
