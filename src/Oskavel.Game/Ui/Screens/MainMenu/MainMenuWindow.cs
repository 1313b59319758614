using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>
/// A window of the main menu. It is made when the player first opens it, and lives until the player leaves the menu. A new one
/// names its state, lays itself out in <see cref="UIElementBase.Build"/>, and has a line in the list of its feature
/// (<see cref="Features.Feature.Windows"/>) and in that of the menu (<see cref="MainMenuScreen"/>).
/// </summary>
public abstract class MainMenuWindow : UIElementBase
{
    [Peer] protected MainMenuManager _mainMenuManager = null!;
    protected MainMenuWindowsController? _mainMenuWindowsController;

    private bool _isActivated;

    /// <summary>Whether it brings a header of its own in place of the usual one.</summary>
    public virtual bool HasCustomHeader => false;

    public abstract MainMenuStates GetWindowType();

    /// <summary>Once, right after it was made. Overrides call the base.</summary>
    public virtual void OnCreated() => _mainMenuWindowsController = Runtime.Current.World.Find<MainMenuWindowsController>();

    public virtual void SetupCustomHeader(UiNode headerRoot)
    {
    }

    /// <summary>Called when the player opens the window. Does nothing if it is already active.</summary>
    public void Activate()
    {
        if (_isActivated)
            return;

        Object.SetActive(true);
        OnActivate();
        _isActivated = true;
    }

    public void Deactivate()
    {
        if (!_isActivated)
            return;

        _isActivated = false;
        OnDeactivate();
        Object.SetActive(false);
    }

    /// <summary>Hides the map behind the window, also beyond the safe area.</summary>
    protected static void AddBackdrop(UiNode root) =>
        root.AddChild("Backdrop").Fill(new Insets(-200)).Add<Image>(image => image.Color = Color.Parse("F3EADB"));

    protected virtual void OnActivate()
    {
    }

    protected virtual void OnDeactivate()
    {
    }
}
