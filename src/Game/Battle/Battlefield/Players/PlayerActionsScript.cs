using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>Everything that the player can buy in this battle.</summary>
public interface PlayerActionsContainer : IEngineObject
{
    /// <summary>The live list, in the order of the settings.</summary>
    List<PlayerAction> GetAllActions();

    /// <summary>Also null if the action has a different type.</summary>
    T? GetAction<T>(string userActionKey) where T : class, PlayerAction;
}

/// <summary>Reads the actions and their prices from the player's settings.</summary>
public sealed class PlayerActionsScript : Component, PlayerActionsContainer, IConfigurationReceiver
{
    private readonly Dictionary<string, PlayerAction> playerActionsMap = [];
    private readonly List<PlayerAction> allActions = [];

    public List<PlayerAction> GetAllActions() => allActions;

    public T? GetAction<T>(string userActionKey) where T : class, PlayerAction => playerActionsMap.GetValueOrDefault(userActionKey) as T;

    /// <summary>The action objects stay the same, so existing references get the new prices too.</summary>
    public void OnConfiguration(Configuration configuration)
    {
        var actions = configuration.GetConfiguration("player_actions");
        foreach (var key in actions.GetKeys()!)
        {
            var settings = actions.GetConfiguration(key);
            var type = settings.GetString("actionType");
            if (!playerActionsMap.TryGetValue(key, out var action)) action = Add(key, type, settings);
            action.EnergyCost = settings.GetInt("energyCost");
            action.CommandPointCost = settings.GetInt("commandPointsCost", 1);
            action.TooltipKey = settings.GetString("tooltipKey", null);
        }
    }

    private PlayerAction Add(string key, string type, Configuration settings)
    {
        if (type != UserActions.PLAYER_SPAWN_SQUAD) throw new InvalidOperationException($"{key} is of the unknown type \"{type}\"");
        var action = new PlayerActionDeploySquad { SquadType = settings.GetString("squadType") };
        playerActionsMap.Add(key, action);
        allActions.Add(action);
        return action;
    }
}
