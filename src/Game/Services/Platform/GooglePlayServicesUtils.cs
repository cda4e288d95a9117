using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Services;

public static class GooglePlayServicesUtils
{
    /// <summary>
    /// Signs the player in. From then on he has a second copy of his savegame, too. Somebody has to run this; without templates it shows nothing.
    /// </summary>
    /// <param name="operationTemplate">Covers the screen meanwhile.</param>
    /// <param name="messageTemplate">Tells that it didn't work.</param>
    public static IEnumerator<Wait> SocialManagerAutoLoginRoutine(GameManager gameManager, Template? operationTemplate, Template? messageTemplate)
    {
        if (gameManager.GetSocialManager().IsAuthenticated()) yield break;
        var patience = operationTemplate?.Instantiate();
        var login = gameManager.GetSocialManager().Login();
        while (login.State == FutureState.Processing) yield return Wait.Frame;
        if (patience != null) patience.Destroy();
        if (login.GetResult())
        {
            gameManager.RemoteSavegameService.SetActive(true);
            gameManager.RemoteSaveSynchronizer?.Synchronize();
            yield break;
        }
        if (messageTemplate != null) MessageDialogFactory.ShowRemoteServiceErrorMessage(messageTemplate);
        Log.Warning("Failed to activate cloud save.");
    }
}
