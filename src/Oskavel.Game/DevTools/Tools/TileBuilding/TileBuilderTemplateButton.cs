/*
 * Steps the cover of one side through the builder and redraws when the builder reports a
 * replacement at that side, so a change made by another control shows here too.
 */
using Oskavel.Engine.Ui.Events;
using R3;

namespace Oskavel.Game.DevTools.Tools.TileBuilding;

/// <summary>Shows the cover of one side. A click steps it forward, a right click back.</summary>
public sealed class TileBuilderTemplateButton(TileBuilder tileBuilder, int sectorIndex) : CoverTypeButton, IRightClickHandler
{
    private IDisposable? _subscription;

    public void OnRightClick(UiPointer pointer) => tileBuilder.ChangeElement(sectorIndex, -1);

    protected override void OnClick() => tileBuilder.ChangeElement(sectorIndex, +1);

    protected override void OnWake()
    {
        // Replaced doesn't report the present cover, hence the separate first UpdateVisual.
        _subscription = tileBuilder.CoverTypes.Replaced.Where(change => change.Index == sectorIndex).Subscribe(change => UpdateVisual(change.NewValue));
        UpdateVisual(tileBuilder.CoverTypes[sectorIndex]);
    }

    protected override void OnDestroy() => _subscription?.Dispose();
}
