/*
 * Builds a developer page that toggles the production manager, mirrors its paused state in a label
 * and gives a production tile on demand. OnInit has to run first, because AddContent and the
 * button both use the manager it stores.
 */
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.DevTools.Menu.Widgets;
using R3;

namespace Oskavel.Game.Features.Production;

public sealed class ProductionSimpleDevMenu : DevMenuContent
{
    private const string TabName = "Features/Production Simple";

    private ProductionSimpleManager _productionSimpleManager = null!;

    public override void AddContent()
    {
        _devMenu.CreateToggleButtonForManager<ProductionSimpleManager>("Enable Production Simple", TabName);
        DevMenuLabel paused = _devMenu.CreateLabel("Is Paused", TabName);
        _productionSimpleManager.GenerationDisabled.Subscribe(isPaused => paused.SetLabel($"Is Paused: {isPaused}")).AddTo(_compositeDisposable);
        _devMenu.CreateButton("Add Production Simple", AddProduction, TabName);
    }

    protected override void OnInit() => _productionSimpleManager = Require<ProductionSimpleManager>();

    private void AddProduction()
    {
        // GenerateForced returns null without a session. It skips the limits and the chance, yet
        // still restarts the spawn cooldown.
        if (FindSession() != null)
            GiveTile(_productionSimpleManager.GenerateForced());
    }
}
