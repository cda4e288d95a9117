namespace Quellmarch.Menus;

/// <summary>Manages the features of the panels and of the planet, and shows all that apply at the same time.</summary>
public sealed class LevelSelectionFeaturesController : Component
{
    /// <summary>The features are searched below these objects. The scene adds its panels.</summary>
    public List<Transform> featuresContainers = [];

    public bool isActive = true;

    private readonly List<LevelSelectionFeature> features = [];
    private List<Transform>? planetFeaturesContainers;

    /// <summary>Adds the features of a newly loaded planet.</summary>
    public void ConfigurePlanet(List<Transform> planetFeaturesContainers)
    {
        this.planetFeaturesContainers = planetFeaturesContainers;
        Init(isFirstTimeStageCompleted: false);
    }

    public void OnPlanetDestroyed()
    {
        planetFeaturesContainers = null;
        Initialize();
    }

    /// <summary>Hides all features. Those that will apply show their initial state.</summary>
    public void Init(bool isFirstTimeStageCompleted)
    {
        Initialize();
        foreach (var feature in features)
        {
            feature.isFirstTimeStageCompleted = isFirstTimeStageCompleted;
            feature.HideFeature(animate: false);
        }
        if (!isActive) return;
        foreach (var feature in features) feature.Init();
    }

    /// <summary>The callback is called once, when the last feature is visible.</summary>
    public void OnLevelSelection(bool isBeforeCompleteStageAnimation, Action? completed)
    {
        var featuresToShow = isActive ? features.FindAll(feature => feature.CheckCondition(isBeforeCompleteStageAnimation)) : [];
        var left = featuresToShow.Count;
        if (left == 0) completed?.Invoke();
        foreach (var feature in featuresToShow)
            feature.ShowFeature(() =>
            {
                if (--left == 0) completed?.Invoke();
            });
    }

    private void Initialize()
    {
        features.Clear();
        foreach (var container in featuresContainers.Concat(planetFeaturesContainers ?? [])) AddFeaturesFromContainer(container);
    }

    private void AddFeaturesFromContainer(Transform container)
    {
        var found = new List<LevelSelectionFeature>();
        container.Object.GetAllInChildren(found, includeInactive: true);
        features.AddRange(found.Where(static feature => feature.Object.ActiveSelf && !feature.isChildFeature));
    }
}
