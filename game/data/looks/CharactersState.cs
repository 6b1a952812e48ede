/// <summary>How somebody in a segment feels and what he does about it.</summary>
public enum CharactersState
{
    None = 0,
    LevelStart = 1,
    Idle = 2,
    HosePickUp = 3,
    HoseInHands = 4,
    HoseConnected = 5,
    SuccessfulFinish = 6,
    AcidOnFinish = 7,
    FireOnFinish = 8,
    FireOnHead = 9,
    WaterOnHead = 10,
    AcidOnHead = 11,
    UnsuccessfullFinish = 12,
    Disgust = 13,
    StartLevelPet = 14,
}
