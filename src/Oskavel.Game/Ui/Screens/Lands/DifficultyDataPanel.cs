using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Levels.Endless;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>The player's best score in the difficulty that is chosen.</summary>
public sealed class DifficultyDataPanel : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();

    public string BestScoreLocalizeKey { get; init; } = "endless_best_score";

    public required Label BestScoreTittle { get; init; }

    public required Label BestScoreData { get; init; }

    protected override void OnStart()
    {
        BestScoreTittle.Text = Localization.LocalizeCode(BestScoreLocalizeKey);
        Runtime.Current.World.Require<LocationsManager>().Difficulty
            .Subscribe(difficulty => BestScoreData.Text = $"<sprite index=0> {GameModel.GetIntParam(GameKeys.BestScoreKey(difficulty), 0).Value}")
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}
