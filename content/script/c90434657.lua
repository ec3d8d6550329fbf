-- Silence in the Passage Grave
local s = GetID()

function s.isOnDuty(m) return m:IsFaceup() and m:IsSetCard(0x273) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AND(aux.AnswersOpponent(aux.IsMonsterEffect), aux.Exists(s.isOnDuty, LOCATION_MZONE)),
  }, aux.CountersAndDestroys()))
end
