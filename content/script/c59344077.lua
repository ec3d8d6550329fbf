-- Words Taken by the Wind
local s = GetID()

function s.isWind(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_WIND) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AND(aux.AnswersOpponent(aux.IsMonsterEffect), aux.Exists(s.isWind, LOCATION_MZONE)),
  }, aux.CountersAndDestroys()))
end
