/*
 * Shows a menu button only while the menu has an endless window and at least one land is saved,
 * and on a click switches the main menu to that window. OnStart sets the first state and
 * subscribes to later ones.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Screens.MainMenu;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Leads to the player's endless lands once there are any, unless the menu has no window for them.</summary>
public sealed class LocationsButton : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();

    public required UiNode VisualRoot { get; init; }
    public required Button Button { get; init; }

    public Vector3 GetButtonUiWorldPos() => Button.Object.Position;

    protected override void OnStart()
    {
        World world = Runtime.Current.World;
        LocationsManager locations = world.Require<LocationsManager>();
        // Read once at the start; later only the number of saves can change the visibility.
        bool hasWindow = world.Require<MainMenuWindowsController>().IsWindowEnabled(MainMenuStates.Endless);
        // Covers the saves that are there already; the subscription below repeats the test when
        // their count changes.
        VisualRoot.SetActive(hasWindow && locations.Saves.Count > 0);
        locations.Saves.CountChanged.Subscribe(_ => VisualRoot.SetActive(hasWindow && locations.Saves.Count > 0)).AddTo(_compositeDisposable);
        Button.Clicked.Subscribe(_ => world.Require<MainMenuManager>().SetState(MainMenuStates.Endless)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
