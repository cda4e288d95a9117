using Quellmarch.Engine;

namespace Quellmarch.Scripting;

public class TriggerActiveCondition : TriggerCondition
{
    public SceneObject target;

    public override bool Evaluate() => target != null && target.ActiveSelf;
}
