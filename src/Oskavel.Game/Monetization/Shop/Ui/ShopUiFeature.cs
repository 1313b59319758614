using Oskavel.Engine.Scenes;
using Oskavel.Game.Features;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;

namespace Oskavel.Game.Monetization.Shop.Ui;

/// <summary>The shop's tab in the main menu, its popup for every other screen, and the lesson of its free chests.</summary>
public sealed class ShopUiFeature : Feature
{
    public override IReadOnlyList<ITemplate<TutorialStep>> TutorialSteps => [StepTemplate.Of<ShopChestTutorialStep>()];

    public override IReadOnlyList<ITemplate<Popup>> Popups(UISetTypes skin) => [new UITemplate<ShopPopup>()];

    public override IReadOnlyList<WindowPrefabConfig> Windows(UISetTypes skin) => [new(MainMenuStates.Shop, new UITemplate<ShopWindow>())];
}
