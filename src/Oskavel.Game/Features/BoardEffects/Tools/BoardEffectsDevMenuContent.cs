/*
 * Fills a tab of the developer menu with the controls for board effects, among them a switch that
 * is tied to BoardEffectsManager by its type.
 */
using Oskavel.Engine.App;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.BoardEffects.Tools;

public sealed class BoardEffectsDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Board Effects";

    public override int SortingOrder => -100;

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<BoardEffectsManager>("Enable Board Effects", TabName);
        _devMenu.CreateButton("Add", () => Log.Warning("Unimplemented!"), TabName);
    }
}
