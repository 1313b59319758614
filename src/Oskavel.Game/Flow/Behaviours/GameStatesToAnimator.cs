using Oskavel.Engine.App;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Flow.Behaviours;

/// <summary>Keeps an int parameter at the number of the game's state.</summary>
public sealed class GameStatesToAnimator : ParamsToAnimatorBase
{
    protected override void OnWake()
    {
        base.OnWake();
        Runtime.Current.World.Require<GameManager>().GameState
            .Subscribe(state => Animator?.SetInt(KeyName, (int)state))
            .AddTo(_compositeDisposable);
    }
}
