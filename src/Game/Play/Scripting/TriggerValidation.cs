namespace Quellmarch.Scripting;

/// <summary>Is told for each setting of a trigger whether it is valid.</summary>
public interface TriggerValidationContext
{
    void Validated(string name, bool valid);
}

/// <summary>A part of a trigger that can check itself.</summary>
public interface TriggerValidable : IEngineObject
{
    void Validate(TriggerValidationContext context);
}
