/*
 * Lays out the controls for a new endless land and connects them to LocationsManager. AddTo builds
 * the column from top to bottom and adds this component last, and OnStart then subscribes. The
 * start button passes no choice along: StartNewLand works from what LocationsManager holds, and
 * the picture follows its Biome.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Layout;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Chooses a new endless land and starts it.</summary>
public sealed class StartEndlessPanel : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();
    private readonly BiomesInfoConfig _biomesInfoConfig = ConfigAssets.Get<BiomesInfoConfig>();

    public required Button StartButton { get; init; }

    public required Image BiomeImage { get; init; }

    public static void AddTo(UiNode panel)
    {
        // The bottom padding grows by the panel's lip: a lip of 6 would give 22.
        panel.Add(new ColumnLayout
        {
            Spacing = 10,
            Padding = new Insets(20, 16 + Theme.Current.Panel.Shape.Lip, 20, 16),
            Align = Align.Center,
        });
        Image image = panel.AddBiomeImage(new Vector2(460, 150));
        BiomeSwitcher.AddTo(panel);
        DifficultySwitcher.AddTo(panel);
        DifficultyDataPanel.AddTo(panel);
        Button start = panel.AddButton(Localization.LocalizeCode("endless_start"), style: Theme.Current.Button with { Size = new Vector2(400, 84) }, icon: "plus");
        start.Object.Add<PlayEndlessModeButton>();
        // Comes last because both required properties take controls made above.
        panel.Add(new StartEndlessPanel { StartButton = start, BiomeImage = image });
    }

    protected override void OnStart()
    {
        LocationsManager locations = Runtime.Current.World.Require<LocationsManager>();
        StartButton.Clicked.Subscribe(_ => locations.StartNewLand()).AddTo(_compositeDisposable);
        locations.Biome.Subscribe(biome => BiomeImage.Sprite = _biomesInfoConfig.GetPreviewSprite(biome)).AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Ends both subscriptions, so that a later change of biome does not reach an image that is
    /// gone.
    /// </summary>
    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
