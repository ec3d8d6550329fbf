-- Chandler's Last Orders
local s = GetID()

function s.isFusion(m) return aux.IsLightFiend(m) and m:IsType(TYPE_FUSION) end

function s.initial_effect(c)
  aux.AddSummonSpell(c, {kind = REASON_FUSION, monster = aux.IsLightFiend})
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_GRAVE, desc = 1, category = CATEGORY_TO_GRAVE, condition = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE), cost = aux.BanishSelf,
  }, aux.SendsFromDeck(s.isFusion, LOCATION_EXTRA)))
end
