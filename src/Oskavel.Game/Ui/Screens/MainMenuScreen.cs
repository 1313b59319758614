using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Framework.Screens;

namespace Oskavel.Game.Ui.Screens;

/// <summary>Between two levels: the way into the next one.</summary>
public sealed class MainMenuScreen : ScreenBase
{
    private Button _playButton = null!;
    private Label _playLabel = null!;

    public MainMenuScreen() => ShowOnGameStates = [GameStates.MainMenu];

    protected override void Build(UiNode root)
    {
        ButtonStyle style = Theme.Current.Button with { Size = new Vector2(360, 96), IconSize = 44 };
        _playButton = root.AddButton("-", Play, style, "play");
        _playButton.Object.Name = "Play";
        _playButton.Node.At(Align.Bottom, style.Size, new Vector2(0, 48));
        _playLabel = _playButton.Object.GetInChildren<Label>()!;
    }

    protected override void OnShow()
    {
        base.OnShow();
        _playButton.IsInteractable = true;
        _playLabel.Text = Localization.LocalizeCode("main", $"{GameModel.GetIntParam(GameKeys.Progress, 0).Value + 1}");
    }

    private void Play()
    {
        _playButton.IsInteractable = false;
        Runtime.Current.World.Find<GameManager>()!.StartLevel(LevelTypes.Main, GameModel.GetIntParam(GameKeys.Progress, 0).Value, "");
    }
}
