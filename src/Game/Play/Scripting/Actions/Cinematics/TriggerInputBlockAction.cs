namespace Quellmarch.Scripting;

/// <summary>Stops the player from controlling the battle or the camera, and allows it again. Each block has to be ended.</summary>
public sealed class TriggerInputBlockAction : TriggerAction
{
    public ActionType actionType;

    public override string ActionName => actionType switch
    {
        ActionType.Block => "Block All Input",
        ActionType.Unblock => "Unblock All Input",
        ActionType.BlockCameraControl => "Block Camera Control",
        _ => "Unblock Camera Control",
    };

    public override bool Perform()
    {
        switch (actionType)
        {
            case ActionType.Block: CinematicHelperMethods.BlockInput(); break;
            case ActionType.Unblock: CinematicHelperMethods.UnblockInput(); break;
            case ActionType.BlockCameraControl: CinematicHelperMethods.BlockCameraControl(); break;
            case ActionType.UnblockCameraControl: CinematicHelperMethods.UnblockCameraControl(); break;
        }
        return true;
    }

    public enum ActionType
    {
        Block,
        Unblock,
        BlockCameraControl,
        UnblockCameraControl,
    }
}
