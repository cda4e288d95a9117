namespace Quellmarch.Battlefield;

/// <summary>Named parameters of an action. Deploying a squad has two positions: where it arrives, and where it goes after that.</summary>
public interface PlayerActionParameters
{
    public const string SpawnPosition = "spawn_position";
    public const string RallyPosition = "rally_position";

    /// <summary>Fails if there is no parameter with this name and type.</summary>
    T GetParameter<T>(string key);

    void SetParameter<T>(string key, T value) where T : notnull;
    void Clear();
}

public sealed class PlayerActionParametersImpl : PlayerActionParameters
{
    private readonly Dictionary<string, object> values = [];

    public T GetParameter<T>(string key) => values.GetValueOrDefault(key) is T value ? value
        : throw new KeyNotFoundException($"The parameter \"{key}\" is missing or no {typeof(T).Name}");

    public void SetParameter<T>(string key, T value) where T : notnull => values[key] = value;

    public void Clear() => values.Clear();
}
