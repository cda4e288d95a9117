using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>The part of the player's actions that a structure offers, at the player's prices.</summary>
public sealed class UnitPlayerActionsScript : Component, PlayerActionsContainer, IConfigurationReceiver
{
    private readonly List<PlayerAction> allActions = [];
    private PlayerActionsContainer? playerActions;
    private string[] possibleActions = [];

    /// <summary>In the order of the settings. Empty while there is no human player.</summary>
    public List<PlayerAction> GetAllActions()
    {
        if (allActions.Count > 0 || !Exists(FindPlayerActions())) return allActions;
        foreach (var key in possibleActions)
            if (playerActions!.GetAction<PlayerAction>(key) is { } action) allActions.Add(action);
            else Log.Error($"{Object.Path} offers \"{key}\", which the player doesn't have", this);
        return allActions;
    }

    public T? GetAction<T>(string userActionKey) where T : class, PlayerAction =>
        Exists(FindPlayerActions()) ? playerActions!.GetAction<T>(userActionKey) : null;

    public void OnConfiguration(Configuration configuration)
    {
        var menu = configuration.GetConfiguration("menu_player_actions");
        possibleActions = new string[menu.GetItemsCount<string>("player_actions")];
        menu.GetStringArray("player_actions", possibleActions);
        allActions.Clear();
    }

    private PlayerActionsContainer? FindPlayerActions()
    {
        if (!Exists(playerActions)) playerActions = UniqueGameObjects.GetPlayerActions();
        return playerActions;
    }
}
