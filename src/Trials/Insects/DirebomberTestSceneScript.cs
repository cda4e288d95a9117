using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Sends direbombers along the lanes of several paths.</summary>
internal sealed class DirebomberTestSceneScript : Component
{
    public Template direbomberTemplate = null!;
    public PathProcessorBehaviour pathProcessor = null!;

    private List<Path> paths = [];

    protected override void OnStart()
    {
        paths = pathProcessor.GeneratePaths();
        TrialKeys.Of(this).Pressed(Key.Mouse0, "a direbomber flies along one of the paths", Send);
    }

    private void Send()
    {
        if (paths.DFRandomItem() is not { } path) return;
        var unit = TrialField.Bring(direbomberTemplate, TrialField.Pointer);
        if (unit == null) return;
        var lane = path.GetSubpath(Rng.Range(0, path.SubpathCount));
        unit.Transform.Place(lane.GetNode(0).ToVector3());
        unit.Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(lane, Utils.NO_PATH));
    }
}
