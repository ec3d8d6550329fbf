-- Xerunet Stare
local s = GetID()

function s.isWatching(card) return card:IsFaceup() and card:IsSetCard(0x2B1) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AnswersOpponent(aux.IsCardActivation), possible = aux.Exists(s.isWatching, LOCATION_ONFIELD),
  }, aux.CountersAndDestroys()))
end
