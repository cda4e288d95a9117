using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Puts down structures that are like itself where it has settings of its own.</summary>
internal sealed class CustomStructureInstantiatorScript : GameObjectInstantiatorScript
{
    protected override void OnStart() =>
        TrialKeys.Of(this).Released(Key.Alpha1, "a structure at the pointer", () => InstantiateObject(TrialField.Pointer.ToVector3(), Transform.Angle));
}
