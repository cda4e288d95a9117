namespace Quellmarch.Squads;

/// <summary>Values by name that go with an action. To deploy a squad takes two places, where it comes and where it then goes.</summary>
public interface PlayerActionParameters
{
    public const string SpawnPosition = "spawn_position";
    public const string RallyPosition = "rally_position";

    /// <summary>An error if there is none, or none of this type.</summary>
    T GetParameter<T>(string key);

    void SetParameter<T>(string key, T value) where T : notnull;
    void Clear();
}

public class PlayerActionParametersImpl : PlayerActionParameters
{
    private readonly Dictionary<string, object> values = [];

    public T GetParameter<T>(string key) => values.GetValueOrDefault(key) is T value ? value
        : throw new KeyNotFoundException($"The parameter \"{key}\" is missing or no {typeof(T).Name}");

    public void SetParameter<T>(string key, T value) where T : notnull => values[key] = value;

    public void Clear() => values.Clear();
}
