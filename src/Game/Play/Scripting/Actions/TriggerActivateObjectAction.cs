namespace Quellmarch.Scripting;

/// <summary>Switches an object on or off.</summary>
public sealed class TriggerActivateObjectAction : TriggerAction
{
    public SceneObject targetObject;
    public bool activate = true;

    public override string ActionName => $"SetObjectActive({Labels.Of(targetObject)}, {activate})";

    public override bool Perform()
    {
        if (targetObject != null) targetObject.SetActive(activate);
        return true;
    }
}
