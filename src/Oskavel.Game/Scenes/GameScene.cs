using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Save;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Scenes;

/// <summary>The scene in which the game is played: its managers, which wake and start in this order.</summary>
public static class GameScene
{
    public const string Name = "GameScene";

    public static readonly IReadOnlyCollection<Func<SceneObject>> Contents =
    [
        Camera,

        // Services that every feature calls
        Manager<LocalizationManager>,
        Manager<AnalyticsManager>,
        Manager<Pool>,

        // The board
        Manager<CoversManager>,

        // Levels and their course
        Manager<GameManager>,
        Manager<SaveManager>,
        Manager<LevelsManager>,
    ];

    private static SceneObject Manager<T>()
        where T : Component, new()
    {
        var holder = new SceneObject(typeof(T).Name);
        holder.Add<T>();
        return holder;
    }

    private static SceneObject Camera()
    {
        var holder = new SceneObject("Camera");
        holder.Add<Camera>(camera => camera.Background = new Color(0.62f, 0.76f, 0.8f));
        return holder;
    }
}
