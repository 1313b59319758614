using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>Points out what matters on the board, also where it lies out of view. Each kind of thing has its logic.</summary>
public sealed class TargetsUI : Component
{
    private readonly List<BaseTargetsUiLogic> _logics = [];

    public void AddLogicComponents(IEnumerable<BaseTargetsUiLogic> logics) => _logics.AddRange(logics);

    public void RemoveLogicComponents(IEnumerable<BaseTargetsUiLogic> logics)
    {
        foreach (BaseTargetsUiLogic logic in logics)
            _logics.Remove(logic);
    }
}
