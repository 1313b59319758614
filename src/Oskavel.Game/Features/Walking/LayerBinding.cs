using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.Walking;

/// <summary>Gives a cover a walking surface.</summary>
public sealed class LayerBinding
{
    public CoverTypes CoverType { get; set; }

    /// <summary>The name of the kind of walker. Covers that share a name share their walkers.</summary>
    public string AgentTypeID { get; set; } = "";

    /// <summary>How far walkers keep from other covers.</summary>
    public float Radius { get; set; } = 0.15f;

    /// <summary>The height of the surface above the board.</summary>
    public float Height { get; set; }
}
