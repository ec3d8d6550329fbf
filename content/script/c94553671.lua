-- Hexwork Standing Order
local s, id = GetID()

function s.isSpell(card) return card:IsSetCard(0x128) and card:IsSpell() end

local search = aux.Searches(s.isSpell)
local pick = aux.Target(aux.AND(aux.IsFaceupHexwork, Card.IsMonster), LOCATION_REMOVED, 0, 1, 1, SELECT_TO_DECK)

-- The activation and the quick effect share their use by a mark on the card.
s.order = {
  can = function(e, p) return e:GetHandler():GetFlagEffect(id) == 0 and pick.can(e, p) and search.possible(e, p) end,
  act = function(e, p)
    e:GetHandler():RegisterFlagEffect(id, RESET_PHASE + PHASE_END)
    pick.act(e, p)
  end,
}

function s.deliver(e, p)
  if #e:GetTargets() > 0 and Duel.SendToDeck(e:GetTargets(), SEQ_DECKSHUFFLE) > 0 then search.operation(e, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    target = function(e, p)
      if not s.order.can(e, p) or not Duel.SelectEffectYesNo(p, c, TEXT_APPLY_NOW) then return end
      s.order.act(e, p)
      e:AddCategory(search.category)
    end,
    operation = s.deliver,
  })
  c:RegisterEffect(Effect.Quick{desc = 1, category = search.category, target = s.order, operation = s.deliver})
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 2, count = 1, key = 1, category = CATEGORY_TO_HAND, cost = aux.BanishSelf,
    target = aux.Target(aux.AND(Card.IsFaceup, s.isSpell), LOCATION_REMOVED, 0, 1, 3, SELECT_ADD_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
