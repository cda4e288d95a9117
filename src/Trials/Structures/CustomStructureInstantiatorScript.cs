namespace Quellmarch.Developer;

/// <summary>Creates structures that get this object's own settings, if it has any.</summary>
internal sealed class CustomStructureInstantiatorScript : GameObjectInstantiatorScript
{
    protected override void OnStart() =>
        TrialKeys.Of(this).Released(Key.Alpha1, "a structure at the pointer", () => InstantiateObject(TrialField.Pointer.ToVector3(), Transform.Angle));
}
