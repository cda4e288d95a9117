using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Many units that search for targets among many others, to measure the cost.</summary>
internal sealed class FindTargetsTestScene : BaseTestSceneScript
{
    private const int Spread = 1000;

    public Template[] unitTemplates = [];
    public Template searcherTemplate = null!;
    public int targetsCount;
    public int searchersCount;

    protected override void OnStart()
    {
        base.OnStart();
        UniqueGameObjects.GetGameHud()?.Hide(animate: true);
        FogUtils.ToggleFogTexture();
        for (var i = 0; i < targetsCount; i++) TrialField.Bring(unitTemplates[Rng.Range(0, unitTemplates.Length)], DrawPlace());
        for (var i = 0; i < searchersCount; i++)
        {
            var searcher = searcherTemplate.Instantiate();
            searcher.Transform.Place(DrawPlace().ToVector3());
            searcher.Add<FindTargetsTester>();
        }
    }

    private static Vector2 DrawPlace() => new(Rng.Range(-Spread, Spread), Rng.Range(-Spread, Spread));
}
