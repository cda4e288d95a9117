using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Calls any public method of a component.</summary>
public class TriggerMethodAction : TriggerAction
{
    public MethodReference methodData;

    public override bool Perform()
    {
        methodData?.Call();
        return true;
    }
}
