using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Framework.Widgets;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>The player's best score in the difficulty that is chosen.</summary>
public sealed class DifficultyDataPanel : Component
{
    private IDisposable? _choices;

    public string BestScoreLocalizeKey { get; init; } = "endless_best_score";

    public required Label BestScoreTittle { get; init; }

    public required Label BestScoreData { get; init; }

    public static void AddTo(UiNode parent)
    {
        UiNode row = parent.AddRow("Best score", spacing: 12);
        Label title = row.AddText("", Theme.Current.Small), data = row.AddText("", Theme.Current.Heading);
        data.Icons = [Sprites.Get("star")];
        row.Add(new DifficultyDataPanel { BestScoreTittle = title, BestScoreData = data });
    }

    // The popup of a new land is kept from one land to the next, and the score may have grown meanwhile.
    protected override void OnEnable()
    {
        BestScoreTittle.Text = Localization.LocalizeCode(BestScoreLocalizeKey);
        _choices = Runtime.Current.World.Require<LocationsManager>().Difficulty
            .Subscribe(difficulty => BestScoreData.Text = $"<sprite index=0> {GameModel.GetIntParam(GameKeys.BestScoreKey(difficulty), 0).Value}");
    }

    protected override void OnDisable() => _choices?.Dispose();
}
