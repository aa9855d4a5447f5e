using bresvaldiLib;

namespace InGame.corvane2019;

/// <summary>Shows the marks of a game of stages and levels, which asks its questions itself.</summary>
public abstract class KobriBehaviourQuestionApp<S, L> : TiberonQuestionBase
    where S : MStageData<L>
    where L : MLevelData;
