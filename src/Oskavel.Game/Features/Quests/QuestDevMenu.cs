/*
 * Gives developers controls for quest tiles: the feature switch, the mode, the linear level and a
 * button that deals a tile. OnInit has to fetch the quest manager before AddContent runs, because
 * the controls are bound to it.
 */
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Widgets;
using R3;

namespace Oskavel.Game.Features.Quests;

public sealed class QuestDevMenu : DevMenuContent
{
    private const string TabName = "Features/Production Tiles";

    private QuestManager _questManager = null!;

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<QuestManager>("Enable Production Tiles", TabName);
        DevMenuLabel unpaused = _devMenu.CreateLabel("Is Unpaused", TabName);
        _questManager.IsUnpaused.Subscribe(isOn => unpaused.SetLabel($"Is Unpaused: {isOn}")).AddTo(_compositeDisposable);

        // The button's state number is cast straight to QuestModes, so the order of these entries
        // must match the enum's values.
        DevMenuToggleButton mode = _devMenu.CreateToggleButton(
            [new("Mode: Progressive", DevMenuToggleButton.StateData.CustomText), new("Mode: Linear", DevMenuToggleButton.StateData.CustomText)],
            (int)QuestManagerConfig.GetQuestMode(), state => _questManager.SetMode((QuestModes)state), TabName);
        // Skips the first value, as the button already has its starting state, and those that
        // equal the button's state, so that a click isn't echoed back.
        _questManager.QuestMode.Select(static now => (int)now).Skip(1).Where(state => state != mode.State)
            .Subscribe(mode.SetState)
            .AddTo(_compositeDisposable);

        int level = GameModel.GetIntParam(GameKeys.ProductionTiles.GlobalLevel, 0).Value;
        // Because of invokeOnCreate, building the menu already passes the stored level to
        // SetLinearLevel.
        _devMenu.CreateIntSlider("Linear Tile Level", level, 0, 10, _questManager.SetLinearLevel, invokeOnCreate: true, TabName);
        _devMenu.CreateButton("Add Production Tile", AddQuestTile, TabName);
    }

    protected override void OnInit() => _questManager = Require<QuestManager>();

    private void AddQuestTile()
    {
        // GenerateForced returns null outside a level or when no cover has a building; the button
        // then does nothing.
        if (_questManager.GenerateForced() is { } tile)
            GiveTile(tile);
    }
}
