using Oskavel.Engine.App;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Art;
using Oskavel.Game.Core;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.PublisherSdk;
using Oskavel.Game.Scenes;

namespace Oskavel.Game;

/// <summary>Where the game begins.</summary>
public static class OskavelGame
{
    public static void Start(Runtime runtime)
    {
        SoundConfig.Prepare();
        GameDebug.Init();
        GameModel.Init();
        StoredProgress.Repair();
        QuendleApp.init();
        Sprites.SetSource(CoverIcons.Find);
        Theme.Current.ButtonMade = static button =>
            button.Object.Add<PlaySoundOnClick>(sound => sound.SoundPlacement = SoundPlacements.UI_BUTTON_CLICK);
        if (GameModel.DevModeEnabled)
            runtime.World.Kept.Add("DebugLines").Add<DebugLinesView>();

        runtime.World.Define(InitialScene.Name, InitialScene.Contents);
        runtime.World.Define(GameScene.Name, GameScene.Contents);
        runtime.World.Load(InitialScene.Name);
        GameModel.IncrLaunchesCount();
        Migration.UpdateVersion();
    }
}
