using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using R3;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Lets the player choose what a super-part tile becomes.</summary>
public abstract class BaseSuperTileSelectionPanel : Component
{
    private readonly EventStream<bool> _onSelectionStateChanged = new();

    /// <summary>The choice is shown, or not any more.</summary>
    public Observable<bool> OnSelectionStateChangedAsObservable() => _onSelectionStateChanged;

    /// <summary>Runs once, before the panel is switched off until it is needed.</summary>
    public virtual void Init()
    {
    }

    protected void TellSelectionState(bool isShown) => _onSelectionStateChanged.Raise(isShown);
}
