using Quellmarch.Engine;
using Quellmarch.Menus;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Opens the store with a savegame and prices that exist only here.</summary>
internal sealed class StoreTestController : Component
{
    private const int MoreCredits = 500;

    public StoreViewScript storeObject = null!;

    protected override void OnStart()
    {
        GameManager.GetInstance().GetCurrentSavegame().SetBooleanSetting(SavegameConstants.StoreTutorialShown, true);
        var savegameMock = new SavegameMock();
        var storeManagerMock = new StoreManagerMock(savegameMock);
        storeObject.Configure(storeManagerMock, savegameMock, new Currency(savegameMock));
        storeObject.Open();
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, $"{MoreCredits} credits more", () => storeManagerMock.CurrentCredits += MoreCredits);
        keys.Released(Key.Alpha2, "the store again", () =>
        {
            if (!storeObject.IsOpen()) storeObject.Open();
        });
    }
}
