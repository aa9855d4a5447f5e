/// <summary>A stage together with the number by which its course counts: for listening and the collection that is their step.</summary>
public sealed class ExStageInfo(StageInfo stage, int globalStage) : StageInfo(
    stage.Category, stage.Stage, stage.BMin, stage.GMin, stage.ACountForNextStage, stage.BCountForNextStage, stage.GCountForNextStage, stage.Grade)
{
    public readonly int GlobalStage = globalStage;
}
