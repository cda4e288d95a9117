using Quellmarch.Scripting;

namespace Quellmarch.Toolbox;

/// <summary>Reports every missing setting of the running stage's triggers, for developers.</summary>
public sealed class TriggersValidationCheck : TriggerValidationContext
{
    private const string TriggersRootFolder = "Triggers";

    private TriggerValidable? currentValidable;

    public void ValidateAllTriggers()
    {
        var fields = new TriggerFieldsValidator();
        var root = SceneObject.Find(TriggersRootFolder);
        if (root == null) return;
        var validables = new List<TriggerValidable>();
        root.GetAllInChildren(validables, includeInactive: true);
        foreach (var validable in validables)
        {
            currentValidable = validable;
            fields.Validate(this, validable);
            validable.Validate(this);
        }
        currentValidable = null;
    }

    public void Validated(string name, bool valid)
    {
        if (!valid) Log.Error($"{name} not configured.", currentValidable as Component);
    }
}
