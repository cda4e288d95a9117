using System.Reflection;
using Quellmarch.Scripting;

namespace Quellmarch.Toolbox;

/// <summary>Checks fields that are marked as required: references must be set, and texts must not be empty.</summary>
public sealed class TriggerFieldsValidator
{
    public void Validate(TriggerValidationContext context, object objectToValidate)
    {
        // Reflection only finds private fields on the class that declares them.
        for (var type = objectToValidate.GetType(); type != null; type = type.BaseType)
            foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.IsDefined(typeof(TriggerRequiredParameterAttribute))) Validate(context, field, field.GetValue(objectToValidate));
    }

    private static void Validate(TriggerValidationContext context, FieldInfo field, object? value)
    {
        if (field.FieldType == typeof(string)) context.Validated(field.Name, !string.IsNullOrEmpty((string?)value));
        else if (typeof(IEngineObject).IsAssignableFrom(field.FieldType)) context.Validated(field.Name, Exists((IEngineObject?)value));
        else if (field.FieldType == typeof(Template)) context.Validated(field.Name, value != null);
    }
}
