using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework;

namespace Oskavel.Game.Tutorial;

/// <summary>
/// What one step has switched off. A step makes every switch through here, and never has to switch back: <see cref="UndoAll"/> runs
/// whenever it stops, is completed or is removed. True means what the player normally has.
/// </summary>
public sealed class TutorialSwitches
{
    private const string RecycleHandDisabledKey = "RecycleHandDisabled";

    private readonly OrderedMap<string, Action> _undo = new();

    public bool IsAnyOff => _undo.Count > 0;

    /// <summary>Zooming, dragging and turning the view.</summary>
    public void SetViewInput(bool isOn)
    {
        InputManager input = Peer<InputManager>();
        Set("Zoom", isOn, input.SetZoomEnabled);
        Set("Drag", isOn, input.SetDragEnabled);
        Set("View rotation", isOn, input.SetRotationEnabled);
    }

    /// <summary>
    /// Hidden slots take no tile. Showing them also ends the override of a single slot. They stay hidden where no tile can be placed, as
    /// after a win that has ended the step.
    /// </summary>
    public void SetSlots(bool isOn) => Set("Slots", isOn, static on =>
    {
        var board = Peer<GridBehaviour>();
        board.HideBoundHexes(!on || board.Mode.Value != GridModes.Creating);
    });

    public void SetTileCreation(bool isOn) => Set("Tile creation", isOn, Peer<GameManager>().SetTileCreationEnabled);

    /// <summary>It stays off if it was off before the step.</summary>
    public void SetTileRotation(bool isOn)
    {
        const string Name = "Tile rotation";
        GameManager game = Peer<GameManager>();
        if (game.TileRotationEnabled.Value || _undo.ContainsKey(Name))
            Set(Name, isOn, game.SetTileRotationEnabled);
    }

    /// <summary>The view follows the tiles that are placed, if the player's setting says so. That may change while the step runs.</summary>
    public void SetCameraFocus(bool isOn) => Set("Camera focus", isOn, static on =>
        Peer<GameManager>().CameraFocusEnabled = on && GameModel.GetBoolParam(GameKeys.CameraTrackingEnabled, true).Value);

    /// <summary>While it is off, nothing can move the point that the camera looks at.</summary>
    public void SetFocusMovable(bool isOn) => Set("Focus", isOn, static on => Peer<GameManager>().BlockFocusPosition(!on));

    public void SetConfirmBar(bool isOn) => Set("Confirm bar", isOn, Peer<UIManager>().SetConfirmUiVisible);

    public void SetCancelButton(bool isOn) => Set("Cancel", isOn, static on => Peer<TutorialController>().SetCancelButtonDisabled(!on));

    public void SetConfirmButton(bool isOn) => Set("Confirm", isOn, static on => Peer<TutorialController>().SetCancelConfirmDisabled(!on));

    public void SetRecycleButton(bool isOn) => Set("Recycle", isOn, static on => GameModel.SetBoolParam(RecycleHandDisabledKey, !on));

    public void SetSkillButton(SkillTypes skill, bool isOn) => Set($"Skill {skill}", isOn, on => Peer<UIManager>().SetSkillVisible(skill, on));

    /// <summary>Keeps the player in one window of the main menu; <see cref="MainMenuStates.None"/> lets them go.</summary>
    public void HoldMenuOn(MainMenuStates window) => Set(
        "Menu", window == MainMenuStates.None, on => Peer<MainMenuManager>().SetMenuNavigationConstraints(on ? MainMenuStates.None : window));

    /// <summary>Any other switch: <c>Switches.Set("Gallery", false, _uiManager.SetGalleryButtonIsVisible)</c>.</summary>
    /// <param name="name">Tells the switch from the step's other ones.</param>
    public void Set(string name, bool isOn, Action<bool> apply)
    {
        if (isOn)
            _undo.Remove(name);
        else
            _undo[name] = () => apply(true);
        apply(isOn);
    }

    /// <summary>In the opposite order of their making.</summary>
    internal void UndoAll()
    {
        Action[] actions = [.. _undo.Values.Reverse()];
        _undo.Clear();
        foreach (Action undo in actions)
            undo();
    }

    private static T Peer<T>() where T : class => Runtime.Current.World.Require<T>();
}
