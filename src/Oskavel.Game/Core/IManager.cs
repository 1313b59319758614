namespace Oskavel.Game.Core;

/// <summary>The non-generic view of a manager, for tools.</summary>
public interface IManager
{
    string GetManagerId();
}
