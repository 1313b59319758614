using Oskavel.Engine.App;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using R3;

namespace Oskavel.Game.Monetization.SpecialOffers.Buttons;

/// <summary>The offers' buttons on the level map.</summary>
public sealed class SpecialOffersMapScreenUi() : BaseSpecialOffersButtonsUi(GameStates.MainMenu)
{
    private MainMenuManager _mainMenuManager = null!;

    protected override void OnWake()
    {
        base.OnWake();
        _mainMenuManager = Runtime.Current.World.Require<MainMenuManager>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        _mainMenuManager.State.Subscribe(_ => UpdateActivation()).AddTo(_compositeDisposable);
    }

    protected override bool IsCorrectGameSessionState() => GameManager.Session.Value == null;

    protected override bool MayShowButtons() => base.MayShowButtons() && _mainMenuManager.State.Value == MainMenuStates.Map;
}
