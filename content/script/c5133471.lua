-- Crow's Errand
local s = GetID()

function s.destroy(e) Duel.Destroy(e:GetTargets()) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, target = aux.Target(Card.IsFacedown, 0, LOCATION_SZONE, 1, 1, SELECT_DESTROY), operation = s.destroy,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, range = LOCATION_GRAVE, category = CATEGORY_DESTROY,
    condition = function(e) return e:GetHandler():GetTurnID() ~= Duel.GetTurn() end,
    cost = aux.BanishSelf, target = aux.Target(Card.IsFaceup, 0, LOCATION_SPELLTRAP, 1, 1, SELECT_DESTROY), operation = s.destroy,
  })
end
