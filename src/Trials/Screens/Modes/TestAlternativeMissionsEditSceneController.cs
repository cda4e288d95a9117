using Quellmarch.Engine.Interface;
using Quellmarch.Menus;

namespace Quellmarch.Developer;

internal sealed class TestAlternativeMissionsEditSceneController : Component
{
    [Authored] private AlternativeModeController _alternativeMissionController = null!;
    [Authored] private Button _openMissionsButton = null!;

    protected override void OnStart()
    {
        _alternativeMissionController.StartDisabled();
        _openMissionsButton.Clicked.Add(() => _alternativeMissionController.OpenMissionsList());
    }
}
