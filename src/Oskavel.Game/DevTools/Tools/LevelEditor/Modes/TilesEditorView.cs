/*
 * Builds the level editor's panel for one board place and keeps it in step with the current hex.
 * Build lays out two alternative blocks, one for an empty place and one for a tile, and ShowHex
 * switches between them and fills the captions. ShowHex runs whenever CurrentGameHex publishes a
 * value, and again after the edits made through AddEdit. Typed numbers and cycled choices wait in
 * fields until a button hands them to the manager or the controller. The nodes must exist before
 * OnWake subscribes, because ShowHex and ShowChoices write to them at once.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Tools.TileBuilding;
using Oskavel.Game.Features.MysticHexes;
using Oskavel.Game.Features.Supplies;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.DevTools.Tools.LevelEditor.Modes;

/// <summary>On an empty place it offers tiles to put down; on a tile, all that can be set for it.</summary>
public sealed class TilesEditorView() : LevelEditorModeView(LevelEditorModes.Tiles)
{
    /// <summary>
    /// Assigned in OnWake. The buttons reach it through lambdas that read the field on a click, so
    /// Build can run while it is still null.
    /// </summary>
    private TilesEditorController _controller = null!;
    private UiNode _hexVisualRoot = null!;
    private UiNode _emptyVisualRoot = null!;
    private UiNode _supplyInfoVisualRoot = null!;
    private UiNode _mysticVisualRoot = null!;
    private UiNode _convertToMystic = null!;
    private UiNode _replaceTilesButton = null!;
    private Label _curMysticActivType = null!;
    private Label _curMysticInfo = null!;
    private Label _curHexStateText = null!;
    private Label _currentSupplyStateText = null!;
    private Label _currentSupplyInfoText = null!;
    private Label _currentVisibilityDistanceText = null!;
    /// <summary>
    /// This and the fields below hold what the next edit will send, not what the current tile has.
    /// ShowHex doesn't reset them, so a choice made on one tile is still there for the next. They
    /// start at zero, the first number an edit sends if its field was never filled in.
    /// </summary>
    private SuppliesType _suppliesType;
    private MysticActivationResultType _activationResultType;
    private int _suppliesRewardAmount;
    private int _mysticInitCoverSize;
    private int _mysticNeighboursCount;
    private int _visibilityDistance;

    protected override void Build(UiNode root)
    {
        _emptyVisualRoot = root.AddChild("Empty place").AsRow();
        AddAction(_emptyVisualRoot, "Place tile", () => _levelEditorManager.PlaceCurTile());
        AddAction(_emptyVisualRoot, "Place mystic", () => _controller.PlaceMysticTile());

        _hexVisualRoot = root.AddChild("Tile").AsColumn();
        BuildTileRows();
        BuildSupplyRows();
        BuildMysticRows();

        // A child of the root and not of either block, so that a selection can be moved both to an
        // empty place and onto a tile.
        _replaceTilesButton = AddAction(root, "Move selection here", () => _controller.ReplaceSelectedHexes());
        UiNode row = root.AddChild("Tools").AsRow();
        AddAction(row, "Tile Builder", static () => Runtime.Current.World.Find<PopupManager>()?.Open<TileBuilderPopup>());
        row.AddButton("Save", style: DevLooks.Button).IsInteractable = false; // The editor stores nothing.
        root.AddParagraph("Shift-click selects tiles to move.", DevLooks.Small);
    }

    protected override void OnWake()
    {
        base.OnWake();
        _controller = _levelEditorManager.GetController<TilesEditorController>()!;
        // The subscription ends with _compositeDisposable. Without that, a view that is gone would
        // still be called and would write to its old nodes.
        _levelEditorManager.CurrentGameHex.Subscribe(ShowHex).AddTo(_compositeDisposable);
        ShowChoices();
    }

    private void BuildTileRows()
    {
        UiNode row = _hexVisualRoot.AddChild("Replace").AsRow();
        AddAction(row, "Remove", () => _levelEditorManager.RemoveCurrentHex());
        _convertToMystic = AddAction(row, "To mystic", () => _controller.ConvertToMystic());

        row = _hexVisualRoot.AddChild("State").AsRow();
        _curHexStateText = row.AddCaption("");
        row.AddButton("Next state", ChangeHexState, DevLooks.Button);

        row = _hexVisualRoot.AddChild("Visibility").AsRow();
        _currentVisibilityDistanceText = row.AddCaption("");
        // Typing only stores the number. The tile changes when "Set" passes it to the controller,
        // so a half-typed value never reaches the board.
        AddNumberField(row, "Visibility distance", "Failed to set Visibility distance!", distance => _visibilityDistance = distance);
        AddEdit(row, "Set", () => _controller.ConfirmVisibilityDistance(_visibilityDistance));
    }

    private void BuildSupplyRows()
    {
        UiNode row = _hexVisualRoot.AddChild("Kind of supplies").AsRow();
        _currentSupplyStateText = row.AddCaption("");
        row.AddButton("Next supply", SwitchSupplyType, DevLooks.Button);

        row = _hexVisualRoot.AddChild("Supplies").AsRow();
        row.AddCaption("Amount");
        AddNumberField(row, "Supplies amount", "Failed to set Supplies Reward!", amount => _suppliesRewardAmount = amount);
        // Sends the amount and the kind together. The kind comes from "Next supply" above, which
        // by itself changes nothing on the tile.
        AddEdit(row, "Add supply", () => _levelEditorManager.AddSupply(_suppliesRewardAmount, _suppliesType));

        _supplyInfoVisualRoot = _hexVisualRoot.AddChild("Info").AsRow();
        _currentSupplyInfoText = _supplyInfoVisualRoot.AddCaption("", DevLooks.Small);
        _curMysticInfo = _supplyInfoVisualRoot.AddCaption("", DevLooks.Small);
    }

    private void BuildMysticRows()
    {
        // ShowHex shows this column just for tiles with mystic data, so its button can't be
        // pressed for a plain tile. Such a tile gets "To mystic" instead.
        _mysticVisualRoot = _hexVisualRoot.AddChild("Mystic").AsColumn();
        UiNode row = _mysticVisualRoot.AddChild("Result").AsRow();
        _curMysticActivType = row.AddCaption("");
        row.AddButton("Next result", SwitchActivationType, DevLooks.Button);

        row = _mysticVisualRoot.AddChild("Numbers").AsRow();
        row.AddCaption("Copy size");
        AddNumberField(row, "Copy size", "Failed to set Mystic init cover size!", size => _mysticInitCoverSize = size);
        row.AddCaption("Neighbours");
        AddNumberField(row, "Neighbours", "Failed to set Mystic neighbours to activate!", count => _mysticNeighboursCount = count);
        AddEdit(_mysticVisualRoot, "Set mystic data", () => _controller.ConfirmMysticData(_mysticInitCoverSize, _activationResultType, _mysticNeighboursCount));
    }

    /// <summary>Adds a button that changes the current tile, and shows the result.</summary>
    private void AddEdit(UiNode parent, string text, Action edit) => parent.AddButton(text, () =>
    {
        // The edit comes first and the hex is read afterwards, so the captions show the outcome
        // even if the edit replaced the hex or didn't make CurrentGameHex publish again.
        edit();
        ShowHex(_levelEditorManager.CurrentGameHex.Value);
    }, DevLooks.Button);

    private void ChangeHexState()
    {
        _levelEditorManager.ChangeHexState();
        // Asks the manager for the state after the change instead of working it out here, so the
        // caption shows what the manager settled on. The other captions are left alone.
        _curHexStateText.Text = $"Cur state {_levelEditorManager.GetCurHexState()}";
    }

    private void SwitchSupplyType()
    {
        _suppliesType = _suppliesType.Next();
        ShowChoices();
    }

    private void SwitchActivationType()
    {
        _activationResultType = _activationResultType.Next();
        ShowChoices();
    }

    /// <summary>
    /// Shows the pending choices, not the tile's own values, which ShowHex writes to other labels.
    /// Call it after each change to either field, as nothing watches them.
    /// </summary>
    private void ShowChoices()
    {
        _currentSupplyStateText.Text = $"Supply Type: {_suppliesType}";
        _curMysticActivType.Text = $"ActivType: {_activationResultType}";
    }

    /// <summary>
    /// Accepts null for an empty place: the tile block is hidden, the empty block is shown and the
    /// method ends early. The button for moving is set before that exit, because it depends on the
    /// selection and not on the hex.
    /// </summary>
    private void ShowHex(GameHex? hex)
    {
        _hexVisualRoot.SetActive(hex != null);
        _emptyVisualRoot.SetActive(hex == null);
        _replaceTilesButton.SetActive(_levelEditorManager.GetSelectedCount() > 0);
        if (hex?.HexCoverData is not { } tile)
            return;

        (MysticHexData? mystic, HexSuppliesData? supplies) = (tile.MysticHexData, tile.HexSuppliesData);
        _mysticVisualRoot.SetActive(mystic != null);
        _convertToMystic.SetActive(mystic == null);
        // One row serves both captions, so it appears if either kind of data exists. A tile with
        // supplies but no mystic data shows the supplies beside "MysticType: None" and "Size: 0".
        _supplyInfoVisualRoot.SetActive(mystic != null || supplies != null);
        _curHexStateText.Text = $"Cur state :{tile.HexState}";
        _currentVisibilityDistanceText.Text = $"Visibility Distance: {hex.VisibilityDistance}";
        _curMysticInfo.Text = $"MysticType: {mystic?.ActivationResultType.ToString() ?? "None"} \nSize: {mystic?.CopySize ?? 0}";
        _currentSupplyInfoText.Text = $"SupplyType: {supplies?.SuppliesType.ToString() ?? "None"} \nCount: {supplies?.Count ?? 0}";
    }
}
