-- Auralith Evensong
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(function(card) return aux.IsAuralith(card) and not card:IsCode(id) end)))
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_REPLACES_DESTRUCTION, range = LOCATION_GRAVE, targetRange = {LOCATION_ONFIELD, 0}, desc = TEXT_REPLACE_DESTRUCTION,
    filter = aux.AND(Card.IsFaceup, aux.IsAuralith), condition = aux.BanishSelf.can, operation = aux.BanishSelf.act,
  })
end
