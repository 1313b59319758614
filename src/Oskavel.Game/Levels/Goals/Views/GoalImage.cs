using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>The picture of a kind of goal that depends on the goal. Its template lays it out in a square of <see cref="Side"/>.</summary>
public abstract class GoalImage : Component
{
    protected const float Side = 64;

    /// <summary>Shows a goal's picture on a square node, in place of what was on it.</summary>
    public static void Show(UiNode place, BaseGoal goal, BiomeTypes biome)
    {
        foreach (SceneObject child in place.Children.ToArray())
            child.Destroy();

        if (GoalsManager.FindKind(goal.GoalType)?.ImagePrefab?.Create(place) is { } image)
        {
            ((UiNode)image.Object).At(Align.Center, new Vector2(Side)).LocalScale = new Vector3(place.Size.X / Side);
            image.Init(goal, biome);
        }
        else if (Runtime.Current.World.Require<GoalsManager>().Config.GetInfoByType(goal.GoalType)?.UISprite is { } icon)
        {
            place.AddIcon(icon, place.Size.X);
        }
    }

    protected abstract void Init(BaseGoal goal, BiomeTypes biome);
}
