using Quellmarch.Controls;
using Quellmarch.Scripting;

namespace Quellmarch.Toolbox;

/// <summary>Camera movements for the scripts of stages.</summary>
public static class CameraMoves
{
    extension(GenericLogic)
    {
        /// <summary>Moves the view to a place, at this speed in units a second, and zooms on the way. The player can interrupt it.</summary>
        public static void MoveCameraToPositionAndZoom(Vector2 cameraDestinationPosition, float zoomFactor, float scrollSpeed) =>
            UniqueGameObjects.GetScrollManager()?.TweenCameraPositionAndZoom(
                cameraDestinationPosition, zoomFactor, GenericLogic.GetScrollTime(cameraDestinationPosition, scrollSpeed));
    }
}
