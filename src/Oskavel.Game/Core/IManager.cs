namespace Oskavel.Game.Core;

/// <summary>A manager as tools see it, which don't know its type.</summary>
public interface IManager
{
    string GetManagerId();
}
