using Oskavel.Game.Flow.Sessions;

namespace Oskavel.Game.Levels.Goals.Views;

/// <summary>Keeps a <see cref="GoalItemUI"/> up to date with its goal.</summary>
public interface IGoalItemLogic
{
    void Init(Session session);

    void DeInit();
}
